/*
 * Runs a scene load as a routine: Load clears the old state, notes the bundle and starts
 * LoadBundle, which waits for the bundle and then hands over to LoadScene. Both stages write the
 * same progress figure, the bundle filling 0 to 50 and the scene 50 to 100. Reset stops the
 * routine and clears the shared fields.
 */
using System.Collections;
using Framework;
using Hushery.Engine;

/// <summary>Loads a scene's bundle, then the scene. One figure from 0 to 100 tells how far both are.</summary>
public class SceneLoader
{
    private int nCurProgress;
    private bool mIsLoadAbFinish;
    private string? levelName;
    private string? m_curScenePath;
    private CBundle? mAbLoadData;
    private IOperation? mAsync;
    private RoutineHandle? mRoutine;

    public int nProgress => nCurProgress;
    public CBundle? sceneLoadData => mAbLoadData;

    public void Load(string? tag, string strScenePath, CBundle? abLoadData)
    {
        // The path is kept only until the load ends, so asking again for the scene in progress
        // changes nothing.
        if (strScenePath == m_curScenePath)
            return;

        Reset();
        levelName = Path.GetFileNameWithoutExtension(strScenePath);
        m_curScenePath = strScenePath;
        mAbLoadData = abLoadData;
        // Has to follow Reset, which clears the flag set here.
        if (abLoadData == null)
            OnBundleLoaded();
        else
            abLoadData.AddCall(_ => OnBundleLoaded());

        mRoutine = GameFramework.Instance.StartRoutine(LoadBundle());
    }

    public void Reset()
    {
        mRoutine?.Stop();
        mRoutine = null;
        mAsync = null;
        mAbLoadData = null;
        levelName = m_curScenePath = null;
        mIsLoadAbFinish = false;
        nCurProgress = 0;
    }

    public void OnLoadFinish() { }

    private void OnBundleLoaded() => mIsLoadAbFinish = true;

    private IEnumerator LoadBundle()
    {
        while (mAbLoadData != null && !mAbLoadData.IsDone())
        {
            nCurProgress = HalfOf(mAbLoadData.Progress(true));
            yield return null;
        }

        nCurProgress = 50;
        while (!mIsLoadAbFinish)
            yield return null;

        yield return LoadScene();
    }

    private IEnumerator LoadScene()
    {
        if (ABMgr.Instance.isUseAssetBundle)
            mAsync = Scenes.Load(levelName!);

        while (mAsync is { IsDone: false })
        {
            nCurProgress = HalfOf(mAsync.Progress) + 50;
            yield return null;
        }

        nCurProgress = 100;
        // The same scene may be asked for again.
        m_curScenePath = null;
    }

    /// <summary>
    /// The cast comes before the division: 0.75 becomes 75 and then 37, so a progress up to 1 adds
    /// at most 50.
    /// </summary>
    private static int HalfOf(float progress) => (int)(progress * 100) / 2;
}
