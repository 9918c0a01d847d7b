/*
 * Opens the bundle straight from its file, polled once a frame; the finally ends an opening still
 * under way when the routine is disposed.
 */
using System.Collections;
using Hushery.Engine;

/// <summary>Opens a bundle where it lies.</summary>
[HotPatchable]
public class ABLoader_File(AbResItem item) : ABLoader
{
    public override int GetAllSize() => item.size;

    /// <summary>
    /// Rounds up: a progress of 0.5 on 101 bytes gives 51.
    /// </summary>
    public override int GetCurSize() => (int)Math.Ceiling((double)progress * item.size);

    public override IEnumerator DoUpdate()
    {
        var opening = Bundle.OpenAsync(AbUtility.FileOf(item.abFilePath));
        try
        {
            while (!opening.IsDone)
            {
                progress = opening.Progress;
                yield return null;
            }
        }
        finally
        {
            opening.Abort();
        }

        progress = 1;
        assetBundle = opening.Bundle;
    }
}
