using Hushery.Desktop;
using Hushery.Engine;

return DesktopProgram.Run(args, static () =>
{
    Settings.Load(AppContext.BaseDirectory, Folders.DefaultUserRoot);
    AppSettings.Current = AppSettings.Load();
    Folders.Use(Folders.DefaultUserRoot, Folders.Content);
    KeyValueStore.Open(Folders.PersistentData);
    Time.Clock = new SystemClock();
    MainScene.Open();
});
