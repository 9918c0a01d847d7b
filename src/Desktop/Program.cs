using Hushery.Desktop;
using Hushery.Engine;

// Before anything of theirs runs: what is already compiled can't be replaced any more.
MethodReplacement.Prepare(typeof(Trelvan.SDK.Foundation.SdkSettings).Assembly);
MethodReplacement.Prepare(typeof(MainScene).Assembly);
return new ClientProgram().Run(args);
