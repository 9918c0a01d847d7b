using Hushery.Engine;

namespace Hushery.Game.Tests.Content.Scripting;

/// <summary>What nothing here uses, and a publisher's scripts do.</summary>
public class PublisherScriptTests : HostTest
{
    private const string Prelude = "engine, rect = host.Hushery.Engine, host.Hushery.Engine.SceneObject.WithRect";

    [Fact]
    public void AScriptSuppliesTheStatesOfAForm()
    {
        Start(Prelude);
        Assert.Equal("OnRegister OnEnter OnPause OnResume OnExit OnResume OnPause broken", Print("""
            local Map = { told = {} }
            for _, step in ipairs({ 'OnRegister', 'OnEnter', 'OnPause', 'OnResume', 'OnExit' }) do
                Map[step] = function(self) table.insert(self.told, step) end
            end
            frame = rect('Frame'):AddComponent(host.UIFrame)
            frame:RegisterState(1, host.LuaUIState(Map))
            frame:PushState(1) frame:PushState(1) frame:PopState() frame:UnregisterState(1)

            frame:RegisterState(2, host.LuaUIState({ OnEnter = function() error('broken') end, OnExit = function() error('ended') end }))
            local _, failure = pcall(frame.PushState, frame, 2)
            return table.concat(Map.told, ' '), failure:match('broken')
            """));

        Host.Restart();
        SceneObject.Find("Frame")!.DestroyNow();
        Assert.Empty(Errors);
    }
}
