/*
 * Runs a Lua script that opens a chapter, makes a free and a paid choice and reads props and book
 * details, using the same singletons as the C# code. Each call is made in the callback of the one
 * before, because a reply comes only as the client runs on. The innermost callback puts its
 * findings into the global "seen", which the test waits for and checks.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Server.Roads;

/// <summary>Scripts make most of the calls, and they can't use generic methods.</summary>
public sealed class ScriptedCallTests : LibraryTest
{
    [Fact]
    public void ScriptOpensAChapterPaysForAChoiceAndReadsTheReplies()
    {
        using var scripts = new LuaEnvironment(typeof(GameHttpNet).Assembly);
        scripts.DoString("""
            local net, user = host.GameHttpNet.Instance, host.UserDataManager.Instance
            local function step(line, option, next)
                net:Post("api_saveStep", { bookid = "3", chapterid = "1", dialogid = line, option = option }, function(_, reply)
                    user:SetSendPlayerProgress(reply)
                    user:OptionCostResultMoneyReset()
                    next()
                end)
            end

            net:Post("api_buyChapter", { bookid = "3", chapterid = "1", is_use_prop = "0" }, function()
                step("2", "1", function()
                    step("3", "2", function()
                        net:GetPropByType({ 2, 4 }, function(props)
                            net:GetBookDetailInfo(3, function(reply)
                                user:Set_BookDetailInfo(reply)
                                local _, kinds = props:gsub("prop_num", "")
                                seen = user.SaveStepInfo.data.diamond_price .. " " .. kinds .. " " .. user.bookDetailInfo.data.current_chapter
                            end)
                        end)
                    end)
                end)
            end)
            """);
        // The global stays unset until the whole chain has been answered, so one wait covers all
        // the calls.
        Client.Until(() => scripts.Globals.Get<string>("seen") != null);

        // 12 is the price of the paid option, 2 the number of times gsub met "prop_num" in the
        // reply for two kinds of prop, and 1 the chapter the player is in.
        Assert.Equal("12 2 1", scripts.Globals.Get<string>("seen"));
        AssertBalances(10, 38);
    }
}
