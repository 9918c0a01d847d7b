/*
 * Gives content tests a client, a folder of served files and a small set of bundles packed on the
 * spot. The constructor publishes the basic bundles. A derived test may publish, withdraw or hold
 * more, then calls Start to read the indexes, and loads assets with Load or Await. Waiting goes
 * through Until, which runs frames itself, so nothing advances unless a test asks for it.
 */
using System.IO.Hashing;
using System.Text;
using Hushery.Engine;
using Hushery.Game.Tests.Server;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Content;

/// <summary>The asset system and a resource server with a few tiny bundles: a card whose picture lies in another bundle, and what a test adds.</summary>
public abstract class ContentTest : IDisposable
{
    protected const string Card = "Assets/Bundle/Card/Card.prefab", Note = "Assets/Bundle/Card/Note.txt";
    protected const string CardBundle = "assets/bundle/card.ab", ArtBundle = "assets/bundle/art.ab", ShaderBundle = "assets/bundle/shaders.ab";
    protected const string Common = "common/android", DataTable = "datatable/android";

    /// <summary>
    /// A real picture of 2 by 2 pixels, so that decoding works.
    /// </summary>
    protected static readonly byte[] Dot = new Texture(2, 2).EncodePng();

    /// <summary>
    /// One index for each root. Publish adds to it and writes it out again; Withdraw changes it in
    /// memory, and the served file follows with the next Publish for that root.
    /// </summary>
    private readonly Dictionary<string, AbResConfig> indexes = [];

    protected ContentTest()
    {
        Client = new GameClient(Served);
        GameHttpNet.Instance.AssetBundleAddress = Client.Services.Address;
        // The part before the @ and the part after it are the version folders 1.0/7 that Start
        // uses for file mode.
        UserDataManager.Instance.ResVersion = UserDataManager.Instance.DataTableVersion = "1.0@7";
        var root = new SceneObject("Content");
        root.AddComponent<DownloadMgr>();
        root.AddComponent<ABSystem>();

        Publish(Common, "Shaders", [], Text("none.txt"));
        Publish(Common, "Art", [], ("dot.png", Dot));
        // The card refers to a picture in the art bundle, so loading it needs both bundles.
        Publish(Common, "Card", [ArtBundle], Text("note.txt"), Text("card.prefab", "<Object name='Card'><Image sprite='Assets/Bundle/Art/Dot'/></Object>"));
        Publish(DataTable, "Data", [], Text("pb_define.txt"));
    }

    private protected GameClient Client { get; }

    protected string Served { get; } = Directory.CreateTempSubdirectory("served").FullName;

    protected static ABSystem Assets => ABSystem.Instance;

    /// <summary>The file names of the open bundles, in order, without the one that is always open.</summary>
    protected static string[] OpenBundles =>
    [
        .. AbWork.bundleCache.Values.Where(bundle => bundle.assetbundle is { IsOpen: true })
            .Select(bundle => bundle.abConfigItem!.filename).Where(name => name != ShaderBundle).Order(),
    ];

    protected int RequestsFor(string bundle) => Client.Services.Requests.Count(request => Client.Services.Resources.BundleAt(request.Path) == bundle);

    public void Dispose()
    {
        // The client serves from this folder, so it has to end before the folder is deleted.
        Client.Dispose();
        Directory.Delete(Served, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected static (string, byte[]) Text(string name, string content = "text") => (name, Encoding.UTF8.GetBytes(content));

    /// <summary>Serves the files as the bundle of the folder "Assets/Bundle/" + <paramref name="folder"/>.</summary>
    protected AbResItem Publish(string root, string folder, string[] needs, params (string Name, byte[] Data)[] files)
    {
        // The folder "Card" becomes "assets/bundle/card", the lower-case form used in the bundle
        // constants.
        folder = "assets/bundle/" + folder.ToLowerInvariant();
        var entries = files.Select(file => new BundleEntry($"{folder}/{file.Name}", file.Data)).ToArray();
        // Root and file name are joined without a separator, for the bundle and for those it needs
        // alike. The hashes of the needs match their bundles only as long as both are built the
        // same way.
        var hash = HashUtil.Get(root + folder + ".ab");
        var packed = new MemoryStream();
        BundleFormat.Write(packed, hash, needs.Select(name => HashUtil.Get(root + name)), entries);
        Serve($"{root}/{hash}", packed.ToArray());

        // Checksum and size are taken from the packed bytes, so other bytes served later under the
        // same hash no longer agree with the index.
        var item = new AbResItem(folder + ".ab", hash, enResType.eObject, Crc32.HashToUInt32(packed.ToArray()), (int)packed.Length, [.. entries.Select(entry => entry.AssetPath)], needs);
        indexes.TryAdd(root, new AbResConfig());
        indexes[root].abConfItems.Add(item);
        // The index is written whole after every bundle, so it can be read at any point between
        // two calls.
        indexes[root].SaveInEditor($"{Served}/resources/{root}/config");
        return item;
    }

    /// <summary>Takes a bundle out of its index.</summary>
    protected void Withdraw(string root, string folder) =>
        indexes[root].abConfItems.RemoveAll(item => item.filename == $"assets/bundle/{folder.ToLowerInvariant()}.ab");

    protected void Serve(string resource, byte[] content) => Files.WriteBytes($"{Served}/resources/{resource}", content);

    /// <summary>Reads the indexes of the two launch roots.</summary>
    protected void Start(enLoadType mode = enLoadType.eWebEngine)
    {
        AbUtility.loadType = mode;
        if (mode == enLoadType.eFile)
        {
            // No server takes the version folders out of a file's path.
            foreach (var file in Directory.GetFiles($"{Served}/resources/{Common}"))
                Serve($"{Common}/1.0/7/{Path.GetFileName(file)}", Files.ReadBytes(file));
            // In file mode the served folder itself takes the place of the server's address, and
            // the common index is also laid into the read-only folder.
            GameHttpNet.Instance.AssetBundleAddress = Served;
            GameUtility.ReadonlyPath = Served + "/";
            indexes[Common].SaveInEditor(AbUtility.abReadonlyPath + "config");
        }

        // The common root is read first and the data tables second, each to its end.
        foreach (var isDataTable in new[] { false, true })
        {
            var loading = Assets.StartRoutine(ABSystem.ui.bundle(isDataTable).DoLoadBundleConfig("config", null, null));
            Until(() => loading.IsDone);
        }

        // Loading the indexes may start tasks of its own; a test begins once these are through.
        Until(() => Assets.asyncTaskList.Count == 0);
    }

    protected CAsset Load(string path, enResType type = enResType.eObject, string tag = AbTag.Game) => Await(Assets.LoadAsync(tag, type, path));

    /// <summary>
    /// The asset must not be null; it is returned when it reports being done, whether or not
    /// loading succeeded.
    /// </summary>
    protected CAsset Await(CAsset? asset)
    {
        Until(asset!.IsDone);
        return asset;
    }

    /// <summary>
    /// One long frame of 5.1 s in place of many short ones.
    /// </summary>
    protected void Sweep() => Client.Frame(5.1f);

    /// <summary>Runs frames of 0.1 s until the condition holds. Time stands while a transfer runs.</summary>
    protected void Until(Func<bool> condition)
    {
        for (var frames = 0; !condition(); frames++)
        {
            // Background work is waited for before each frame, so a slow transfer uses up no game
            // time. The limit of 500 frames comes to 50 s of game time, after which the log is
            // shown.
            Assert.True(frames < 500 && SpinWait.SpinUntil(() => PendingWork.Count == 0, Patience.Time), "It never happened:\n" + string.Join('\n', Client.LogLines));
            Client.Frame(0.1f);
        }
    }

    /// <summary>Holds the next reply for a bundle or path back until the result is set.</summary>
    protected TaskCompletionSource Hold(string name)
    {
        // The waiting reply then continues on another thread and not inside the test's SetResult
        // call.
        var release = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        Client.Services.Prepare(name, PreparedReply.HalfUntil(release.Task));
        return release;
    }

    protected int Logged(string text) => Client.LogLines.Count(line => line.Contains(text));
}
