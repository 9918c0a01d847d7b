/*
 * Runs Lua chunks that use host classes and members the way a publisher's scripts do. The
 * constructor defines shared Lua globals; CanBeUsed then runs the chunks of Uses, one per case,
 * and compares what they return. The last test drives a form whose states are Lua tables and goes
 * on in C# after a restart of the host. Both tests also demand that no error was logged.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Content.Scripting;

/// <summary>What nothing here uses, and a publisher's scripts do.</summary>
public class PublisherScriptTests : HostTest
{
    /// <summary>
    /// The globals serve the chunks below. read wraps a piece of JSON in the envelope of a server's
    /// answer, parses it as HttpInfoReturn of the given class and returns the data inside, so a
    /// chunk states just the part it is about.
    /// </summary>
    public PublisherScriptTests() => Start("""
        engine, rect = host.Hushery.Engine, host.Hushery.Engine.SceneObject.WithRect
        function read(data, class)
            return host.JsonHelper.JsonToObject('{"code":200,"data":' .. data .. '}', host.HttpInfoReturn(class)).data
        end
        """);

    /// <summary>
    /// Pairs of a chunk and its printed results. In the array case the labels A and B go into slots
    /// 1 and 2, because filling starts at 1; the count 3 is the slot after the last one, and slot 0
    /// stays nil. In the totals case the second answer has no ticket, so LeafNum must keep the 1, 2
    /// or 3 of the answer before. In the hook case `pairs` may visit the classes in any order,
    /// since the result follows the order of the calls and not that of the patches.
    /// </summary>
    public static TheoryData<string, string> Uses => new()
    {
        {
            """
            for class, member in pairs({
                [host.CircleImage1] = 'IsRaycastLocationValid', [host.CircleImage2] = 'IsRaycastLocationValid', [host.Obj3D2UI] = 'SetData',
                [host.OutlineEx] = 'SetOutLineWidth', [host.TextEffect] = 'Refresh', [host.UIBookTween] = 'Play',
                [host.UIButtonTween] = 'OnPointerUp', [host.UIGlitch] = 'colorDrift', [host.WaveEffect] = 'Play',
                [host.GameCore.UIExtensions.UIMeshRenderer] = 'UpdateMesh', [host.UGUI.CUILocalization] = 'SetDisplay',
            }) do
                local object = rect('Effect')
                object:AddComponent(engine.Label)
                assert(object:AddComponent(class)[member])
            end
            return host.GameCore.UVDetail.Create(engine.Sprite.FromTexture(engine.Texture(4, 2))).width
            """,
            "4000"
        },
        {
            """
            local told, object, manager = {}, rect('Form'), host.UGUI.CUIManager
            for hook, class in pairs({ OnOpen = host.NetLoadingForm, OnClose = host.NetLoadingForm, UnInit = manager }) do
                host.patch(class, hook, function() told[#told + 1] = hook end)
            end
            object.ActiveSelf = false
            local form = object:AddComponent(host.NetLoadingForm)
            form:OnOpen() form:OnClose()
            manager.CreateInstance() manager.DestroyInstance()
            return table.unpack(told)
            """,
            "OnOpen OnClose UnInit"
        },
        {
            """
            local form, utility, found = rect('Form'), host.UGUI.CUIUtility, host.LuaHelper.CreateArrayInstance(engine.Label, 3)
            for _, name in ipairs({ 'A', 'B' }) do rect(name, form.Transform):AddComponent(engine.Label) end
            local count = utility.GetComponentsInChildren(form, found, 1)
            assert(utility.GetComponentInChildren(form, engine.Label) == found[1])
            assert(host.DisplayUtil.GetChildComponent(form, 'B', engine.Label) == found[2])
            return count, found[0]
            """,
            "3 nil"
        },
        {
            """
            for _, class in ipairs({
                host.BookServerData, host.Getbookgrade, host.HwUserInfo, host.LoginDataInfo, host.SystemMessage, host.ThirdLoginData,
                host.UserBookFavInfo, host.WriterUserInfo, host.WSBindInfo, host.WSChatRecordItemInfo, host.WSReceiveMsgInfo,
            }) do
                assert(read('{}', class))
            end
            return read('{"trait2_arr":[{"stamp_val":"1"}]}', host.BookPropertyMap).trait2_arr[0].stamp_val,
                read('{"data":[{"tag":"1"}]}', host.BusquedaBookData).data[0].tagFlags,
                read('{"prop_list":[{"prop_num":3}]}', host.PakageInfo).prop_list[0].prop_num,
                read('{"recordList":[{"text":"4"}]}', host.WSChatRecorList).recordList[0].text
            """,
            "1 2 3 4"
        },
        {
            """
            local book, model, line = host.JDT_Book(), host.JDT_RoleModel(), host.JDT_Dialog()
            book.type1, model.hair_list, line.sceneparticals = 'a', 'a,b', 'a,b,c'
            book:Init() model:Init() line:Init()
            return #book.Type1Array, #model.hair_type2, #line.sceneparticalsArray
            """,
            "1 2 3"
        },
        {
            """
            local user, clovers = host.UserDataManager.Instance, {}
            for total, class in ipairs({ host.EmailGetAwardInfo, host.Achieveallmsgprice, host.ShareAwardInfo }) do
                user:TakeTotals(read('{"bkey":5,"diamond":5,"ticket":' .. total .. '}', class))
                user:TakeTotals(read('{"bkey":5,"diamond":5}', class))
                clovers[total] = user.UserData.LeafNum
            end
            return table.unpack(clovers)
            """,
            "1 2 3"
        },
    };

    /// <summary>
    /// xUnit builds a new instance for each case, so a chunk finds a freshly started host and none
    /// of the patches or globals of another chunk.
    /// </summary>
    [Theory]
    [MemberData(nameof(Uses))]
    public void CanBeUsed(string chunk, string results)
    {
        Assert.Equal(results, Print(chunk));
        // A failure that is logged instead of thrown wouldn't change the printed results, so the
        // log is checked as well.
        Assert.Empty(Errors);
    }

    [Fact]
    public void AScriptSuppliesTheStatesOfAForm()
    {
        // The functions receive their own table as self, which is how they reach told. OnEnter is
        // told once although state 1 is pushed twice, while OnPause and OnResume are told twice.
        // State 2 shows that an error raised in OnEnter comes out of PushState, where the script
        // can catch it with `pcall`.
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

        // The frame outlives the restart, and Find still returns it. State 2 has an OnExit that
        // raises 'ended', so the empty log shows that destroying the frame now doesn't report that
        // error.
        Host.Restart();
        SceneObject.Find("Frame")!.DestroyNow();
        Assert.Empty(Errors);
    }
}
