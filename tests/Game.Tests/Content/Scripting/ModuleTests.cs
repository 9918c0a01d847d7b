/*
 * Runs small Lua chunks against the modules that scripts get through `require`: rapidjson, lpeg
 * and pb. The constructor starts the script host and leaves modules, shorthands and schemas as Lua
 * globals, which the chunk of a test then reads. Give compares the printed results of a chunk,
 * while Refuse expects it to fail and looks for the reason in the message.
 */
namespace Hushery.Game.Tests.Content.Scripting;

public class ModuleTests : HostTest
{
    /// <summary>
    /// The names are assigned without `local` so that the later chunks can see them. In a schema
    /// the position of an entry is its field number, so reordering row would break the encoded
    /// bytes below.
    /// </summary>
    public ModuleTests() => Start("""
        json, lpeg, pb = require 'rapidjson', require 'lpeg', require 'pb'
        P, S, R, V, C, Ct = lpeg.P, lpeg.S, lpeg.R, lpeg.V, lpeg.C, lpeg.Ct
        row = { { name = 'id', kind = 'int32' }, { name = 'text', kind = 'string' }, { name = 'marks', kind = 'int32', repeated = true } }
        rows = { { name = 'rows', kind = row, repeated = true } }
        """);

    /// <summary>
    /// Expected values are joined by blanks. 9007199254740993 is 2^53 + 1, which a double can't
    /// hold, so it shows that integers stay integers. In the pb case, `\10\9` opens a row of 9
    /// bytes: `\8\150\1` is id 150, `\18\2hi` the text, and `\72\5` an unknown field 9 that is
    /// skipped. The second row has mark 1 unpacked and marks 2 and 3 packed, and they end up in one
    /// list.
    /// </summary>
    [Theory]
    [InlineData("""local t = json.decode('{"n":9007199254740993,"f":1.0,"d":"2026-01-02T03:04:05Z"}') return t.n, t.f, t.d""", "9007199254740993 1.0 2026-01-02T03:04:05Z")]
    [InlineData("""local t = json.decode('[false,null,"\\u00e9"]') return #t, t[1], t[2] == json.null, t[3]""", "3 false true é")]
    [InlineData("""return json.encode(json.decode('{"b":[],"a":{},"c":[1,null,2.5]}'))""", """{"a":{},"b":[],"c":[1,null,2.5]}""")]
    [InlineData("return json.encode({}), json.encode({ [1] = 'a', [3] = 'b' }), json.encode({ [2] = 'b', [1] = 'a' })", """{} {"1":"a","3":"b"} ["a","b"]""")]
    [InlineData("""for _, bad in ipairs({ '', '{"a":', '[1] 2', '[1,,2]', ('['):rep(65) }) do local v, why = json.decode(bad) assert(v == nil and #why > 0, bad) end return 'all'""", "all")]
    [InlineData("return (R'09'^1 * -1):match('123'), (R'09'^1 * -1):match('12x'), lpeg.match(P'a'^-2, 'aaa'), P(2):match('abcd', -2)", "4 nil 3 5")]
    [InlineData("return (C(C(1) * 'x') + C(C(1) * 'y')):match('ay')", "ay a")]
    [InlineData("local field = C((1 - S',;')^0) return json.encode(Ct(field * (S',;' * field)^0):match('a,;bc'))", """["a","","bc"]""")]
    [InlineData("local g = P{ 'list', list = Ct('(' * (V'list' + C(R'az'))^0 * ')') } return json.encode(g:match('(a(bc)d)')), g:match('(a')", """["a",["b","c"],"d"] nil""")]
    [InlineData("return (#C'ab' * C'a'):match('ab'), (#P'ab'):match('ac')", "a nil")]
    [InlineData(@"return json.encode(pb.decode(rows, '\10\9\8\150\1\18\2hi\72\5\10\6\24\1\26\2\2\3'))", """{"rows":[{"id":150,"marks":{},"text":"hi"},{"marks":[1,2,3]}]}""")]
    public void Give(string chunk, string results) => Assert.Equal(results, Print(chunk));

    /// <summary>
    /// The cut pb messages each promise more than they hold: `\18\5hi` announces 5 bytes of text
    /// and has 2, `\8\150` ends in a byte that asks for another, and `\74` does the same for an
    /// unknown field.
    /// </summary>
    [Theory]
    [InlineData("local t = {} t.t = t json.encode(t)", "holds itself")]
    [InlineData("json.encode({ print })", "a function")]
    [InlineData("json.encode(0 / 0)", "no number")]
    [InlineData("return lpeg.Cmt", "lpeg.Cmt is not offered")]
    [InlineData("(P''^0):match('a')", "empty string")]
    [InlineData("V'nothing':match('a')", "'nothing' is not defined")]
    [InlineData(@"pb.decode(row, '\18\5hi')", "end inside a field")]
    [InlineData(@"pb.decode(row, '\8\150')", "end inside a field")]
    [InlineData(@"pb.decode(row, '\74\5hi')", "end inside a field")]
    [InlineData(@"pb.decode(rows, '\10\5\8\1')", "end inside a field")]
    [InlineData("pb.decode({ { name = 'x', kind = 'float' } }, '')", "Field 1 needs")]
    [InlineData("return require('ffi').C", "can't call native code")]
    public void Refuse(string chunk, string reason) => Assert.Contains(reason, Failure(chunk));
}
