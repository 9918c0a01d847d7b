/*
 * Reads what stands inside a chapter. ReadStatement takes the lines that begin at the margin and
 * ReadOption the indented ones, which belong to the choice just before them. Labels, scene, sound
 * and tips make no line of their own: they wait in "labels" and "coming" until Add makes the next
 * step, gives it the next id and hands them over. A line written in a wrong form raises a
 * FormatException, which Read tells; smaller mistakes go straight to "complain" and the line is
 * kept.
 */
using System.Text.RegularExpressions;

namespace Hushery.Packer;

internal sealed partial class StoryReader
{
    /// <summary>
    /// A role may have up to three words. So "She told him quietly: wait" is narration, while "She
    /// said: wait" is taken for speech of a role "She said".
    /// </summary>
    private const string Name = @"[\w-]+", RoleName = @"[\w'-]+(?: [\w'-]+){0,2}";

    // French has a space before it, mostly one that doesn't break.
    private const string Colon = @"\s?: ";

    /// <summary>Begins narration whose words and signs mean nothing.</summary>
    private const char AsItStands = '=';

    /// <summary>
    /// The order counts: phiz_id is the place in this list, from 1, so "worried" gives 2.
    /// </summary>
    private static readonly string[] faces = ["calm", "worried", "glad"];

    // These wait for the next line, which takes over what "coming" has.
    private readonly List<(string Label, int Number)> labels = [];
    private StoryLine coming = new();
    /// <summary>
    /// The id given last. It runs on through all chapters and doesn't start again with each.
    /// </summary>
    private int lastId;

    // Where the latest tip or effect stands.
    private int cueNumber;

    /// <summary>
    /// "Anna (worried, phone): Hello" gives the role "Anna", the how "worried, phone" and the text
    /// "Hello".
    /// </summary>
    [GeneratedRegex($@"^(?<role>{RoleName})(?: \((?<how>[^)]*)\))?{Colon}(?<text>.+)$")]
    private static partial Regex Speech { get; }

    /// <summary>What was meant as speech, rightly written or not.</summary>
    [GeneratedRegex($@"^(?<role>{RoleName})\s*(?:\([^):]*\)?)?\s*:")]
    private static partial Regex LooseSpeech { get; }

    /// <summary>What editors make of "->".</summary>
    [GeneratedRegex("→|[–—]>")]
    private static partial Regex Arrow { get; }

    /// <summary>Keywords to which an editor has given a capital, before what makes no narration.</summary>
    [GeneratedRegex($@"^(?:(?:Chapter|Announced) .+ \| |Scene {Name}$|Tip \p{{Lu}}|Choice {Name}{Colon}|Branch {Name} -> |Dial \d$|Tap -?\d+ -?\d+$|"
        + $@"Music (?:\d+|off)$|(?:Ambience|Effect) {Name}$)")]
    private static partial Regex CapitalKeyword { get; }

    /// <summary>{name} as somebody has misspelt it. A single bracket may belong to a face.</summary>
    [GeneratedRegex(@"\{(?!name\}(?!\}))[^{]*\}|(?i)\{name(?!\})|(?<!\{)name\}")]
    private static partial Regex BadName { get; }

    /// <summary>
    /// It must be the whole text of a bubble; with other words around it, Text complains about the
    /// brackets.
    /// </summary>
    [GeneratedRegex($@"^\[(?<kind>picture|sound) (?<name>{Name})\]$")]
    private static partial Regex Attachment { get; }

    /// <summary>
    /// Needs a begun chapter, which ReadHead makes sure of: before the first one it takes or
    /// refuses every statement itself.
    /// </summary>
    private void ReadStatement(string text)
    {
        if (Chapter!.IsAnnounced)
            throw new FormatException("an announced chapter has no lines");

        var (word, rest) = Split(text);
        switch (word)
        {
            case "#":
                labels.Add((Parts(rest, Name, "# LABEL")[0].Value, number));
                break;
            case "scene":
                // The book's number keeps the scenes of different books apart: "scene garden" in
                // book 7 becomes "7_garden".
                coming.sceneid = $"{book}_{Parts(rest, Name, "scene NAME")[0].Value}";
                break;
            case "tip":
                (coming.tips, cueNumber) = (rest, number);
                break;
            case "music":
                coming.bgmid = rest == "off" ? StoryLine.NoMusic : Whole(Parts(rest, "[1-9][0-9]{0,3}", "music NUMBER, or music off")[0]);
                break;
            case "ambience":
                // "off" would pass as a name too, so it has to be looked for first.
                coming.extra_sound = rest == "off" ? StoryLine.NoAmbience : Names(rest, "ambience NAME, NAME, or ambience off");
                break;
            case "effect":
                (coming.sfx, cueNumber) = (Names(rest, "effect NAME, NAME"), number);
                break;
            case "->":
                // A jump makes no line but adds a way to the step before it. That step must have
                // none yet, and no label may be waiting, since it would mark the line after the
                // jump instead.
                if (labels.Count > 0 || Chapter.Steps is not [.., { IsChoice: false, Ways: [] } last])
                    throw new FormatException("a jump must follow a line that leads nowhere else");
                last.Ways.Add(new(rest, number));
                break;
            case "choice":
                var choice = Parts(rest, $"({Name}){Colon}(.+)", "choice LABEL: TEXT");
                // The choice's own name becomes a label of its step, which is how LinkBranch finds
                // it.
                labels.Add((choice[1].Value, number));
                Add(new() { dialog_type = StoryLine.Narration, trigger = StoryLine.Choice, dialog = Text(choice[2].Value) });
                break;
            case "branch":
                var branch = Parts(rest, $"({Name}) -> (.+)", "branch CHOICE -> LABEL, LABEL");
                // An empty piece, as after a last comma, is kept as a way with an empty label, so
                // the linker tells of it.
                Add(new() { dialog_type = StoryLine.Branch }, branch[1].Value)
                    .Ways.AddRange(branch[2].Value.Split(',', StringSplitOptions.TrimEntries).Select(label => new Story.Way(label, number)));
                break;
            case "dial":
                Add(new() { dialog_type = StoryLine.Dial, modelid = Whole(Parts(rest, "[1-9]", "dial TURNS, from 1 to 9")[0]) });
                break;
            case "tap":
                var spot = Parts(rest, @"(-?\d{1,3}) (-?\d{1,3})", "tap X Y");
                // modelid means something else for each dialog_type: the turns of a dial, but the
                // Y of a tap.
                Add(new() { dialog_type = StoryLine.Tap, scenes_x = Whole(spot[1]), modelid = Whole(spot[2]) });
                break;
            // It takes "text" and not "rest", because the sign may touch the first word: "=Stop"
            // is one word. Text isn't called, so brackets and arrows pass.
            case [AsItStands, ..]:
                Add(new() { dialog_type = StoryLine.Narration, dialog = Parts(text, @"=\s*(.+)", "= TEXT")[1].Value });
                break;
            case ['#', ..]:
                throw new FormatException("this is written as: # LABEL");
            // Only straight after a chapter's head, with no description yet, is a capital "About"
            // taken for the keyword. Later it may begin narration.
            case "About" when Chapter is { Row.dsc: "", Steps: [] }:
            case var _ when CapitalKeyword.IsMatch(text):
                throw new FormatException($"as a keyword \"{word.ToLowerInvariant()}\" is written in small letters");
            default:
                Add(Bubble(text));
                break;
        }
    }

    /// <summary>
    /// Names hold no spaces, so after the check all spaces can go: "rain, wind" becomes
    /// "rain,wind".
    /// </summary>
    private static string Names(string text, string form) =>
        Parts(text, $"{Name}(?:, {Name})*", form)[0].Value.Replace(" ", "", StringComparison.Ordinal);

    private void ReadOption(string text)
    {
        // A label in between would mark the line after the options, so it ends the choice's list
        // just as another line does.
        if (labels.Count > 0 || Chapter?.Steps is not [.., { IsChoice: true } choice])
            throw new FormatException("only the options of a choice are indented");
        // "[30] Take the coat -> coat" gives the price 30, the text "Take the coat" and the label
        // "coat". Without brackets the price is 0. The last arrow divides; Text tells of an
        // earlier one.
        var option = Parts(text, $@"(?:\[(\d{{1,9}})\] )?(.+) -> ({Name})", "TEXT -> LABEL, or [PRICE] TEXT -> LABEL");
        var way = new Story.Way(option[3].Value, number, Text(option[2].Value), Whole(option[1]));
        choice.Ways.Add(way);
        var longest = way.Price > 0 ? StoryLine.LongestPricedOption : StoryLine.LongestOption;
        if (way.Text.Length > longest)
            complain(number, $"its button has room for {longest} characters, not {way.Text.Length}");
    }

    /// <summary>
    /// What isn't speech is narration. A colon alone is no mistake: it is told only when a known
    /// role stands before it, as in "Anna:Hello", where the space is missing.
    /// </summary>
    private StoryLine Bubble(string text)
    {
        var line = new StoryLine { dialog_type = StoryLine.Narration };
        if (Speech.Match(text) is { Success: true } speech)
        {
            text = speech.Groups["text"].Value;
            SetSpeaker(line, speech.Groups["role"].Value, speech.Groups["how"].Value);
        }
        else if (roles.Contains(LooseSpeech.Match(text).Groups["role"].Value, StringComparer.OrdinalIgnoreCase))
        {
            complain(number, "speech is written as: ROLE: TEXT, or ROLE (HOW): TEXT");
        }

        // By now "text" is only what the role says, so a role can send a picture or a sound too.
        var attachment = Attachment.Match(text).Groups;
        if (attachment["kind"].Value == "picture")
            (line.trigger, line.selection_1) = (StoryLine.Picture, attachment["name"].Value);
        else if (attachment["kind"].Value == "sound")
            (line.trigger, line.dialog_sound) = (StoryLine.Sound, attachment["name"].Value);
        else
            line.dialog = Text(text);
        return line;
    }

    /// <summary>Tells of signs that would only be shown, where more was meant by them.</summary>
    private string Text(string text)
    {
        if (text.AsSpan().ContainsAny('[', ']'))
            complain(number, "square brackets are for [PRICE] before an option, [picture NAME] and [sound NAME]");
        else if (text.Contains("->", StringComparison.Ordinal))
            complain(number, "\"->\" stands in an option, which is indented, or begins a line: -> LABEL. Narration with an arrow is written as: = TEXT");
        return text;
    }

    private void SetSpeaker(StoryLine line, string role, string how)
    {
        // The reader is "me", the first in the list, so 1 is the reader and 0 an unknown role.
        // Upper and lower case must match.
        line.role_id = roles.IndexOf(role) + 1;
        if (line.role_id == 0)
            complain(number, $"unknown role \"{role}\". Narration with a colon is written as: = TEXT");
        line.dialog_type = line.role_id == 1 ? StoryLine.Reader : StoryLine.Other;
        line.phiz_id = 1;
        // This comes after the type was set by role, so "phone" replaces it, for the reader too.
        // Of several faces the last one counts.
        foreach (var word in how.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "phone")
                line.dialog_type = StoryLine.Phone;
            else if (faces.Contains(word))
                line.phiz_id = Array.IndexOf(faces, word) + 1;
            else
                complain(number, $"\"{word}\" is none of phone, {string.Join(", ", faces)}");
        }
    }

    /// <summary>
    /// Every step of a chapter is made here, which keeps the ids without gaps and in the order of
    /// the file, as the linker needs them.
    /// </summary>
    private Story.Step Add(StoryLine line, string? choice = null)
    {
        (line.bookid, line.chapterid, line.dialogid) = (book, Chapter!.Row.chapter, ++lastId);
        (line.sceneid, line.tips, line.bgmid, line.extra_sound, line.sfx) = (coming.sceneid, coming.tips, coming.bgmid, coming.extra_sound, coming.sfx);
        if (choice != null && (line.tips != "" || line.sfx != ""))
            complain(number, "a branch shows nothing, so a tip or an effect before it would be lost");
        var step = new Story.Step(line, number) { Choice = choice };
        Chapter.Steps.Add(step);
        // Several labels may mark one step, and each leads to it. The line itself keeps only the
        // last.
        foreach (var (label, at) in labels)
        {
            line.label = label;
            if (!story.Labels.TryAdd(label, step))
                complain(at, $"the label \"{label}\" is taken");
        }
        labels.Clear();
        // Scene, music and the rest are written on one line only; the lines after it have these
        // fields empty again.
        coming = new();
        return step;
    }
}
