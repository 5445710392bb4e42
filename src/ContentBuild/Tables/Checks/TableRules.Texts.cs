using System.Text.RegularExpressions;
using Client.DataModel.Tables;

namespace Sixfold.ContentBuild.Tables;

public sealed partial class TableRules
{
    private const string Fallback = "SERVER_RESULT-FALLDOWN";

    private void Texts()
    {
        foreach (var text in All<TextRecord>().Where(t => t.ja.Length == 0)) Wrong(text, $"{text.Id} is empty: players would see its key");
        foreach (var text in All<TextRecord>().Where(t => HasStray(t.ja))) Wrong(text, $"{text.Id}: a brace belongs to a place like {{0}}");
        OneWord();
        Sets();
        Numbers();
        var dialogs = All<DialogPresetRecord>();
        if (dialogs.All(d => d.Id != Fallback)) Missing($"there must be a dialog {Fallback}: it stands in for all that are missing");
        foreach (var dialog in dialogs)
        {
            if (dialog.Buttons[0].Length == 0 && !dialog.HasClose && !dialog.IsNote)
                Wrong(dialog, $"{dialog.Id} can't be closed: it needs a button or a CloseId; a note that passes by itself has BackId -1 too");
            // A single button is the third one, but counts as agreement like the first.
            if (dialog.Buttons.Count(text => text.Length > 0) == 1 && (dialog.BackId == 2 || dialog.CloseId == 2))
                Wrong(dialog, $"{dialog.Id}: beside a single button the answer 2 agrees; who leaves needs another one");
            if (dialog.Buttons.Any(text => text.EndsWith('!') && (text.EndsWith($"@{dialog.BackId}!") || text.EndsWith($"@{dialog.CloseId}!"))))
                Wrong(dialog, $"{dialog.Id}: whoever leaves would do what nobody can take back; BackId and CloseId need another answer");
            if (HasStray(dialog.Caption + dialog.Description)) Wrong(dialog, $"{dialog.Id}: a brace belongs to a place like {{0}}");
            if (dialog.UseTextId) Wrong(dialog, $"{dialog.Id}: write the texts themselves, only some dialogs look keys up");
        }
    }

    /// <summary>An offer of several things needs a name, and a text for when it is tapped.</summary>
    private void Sets()
    {
        var (texts, prizes) = (All<TextRecord>().Select(t => t.Id).ToHashSet(), All<PrizeGroupRecord>().ToLookup(prize => prize.PrizeGroupId));
        foreach (var offer in All<PrizeExchangeRecord>().Where(offer => prizes[offer.PrizeGroupId].Skip(1).Any()))
            foreach (var text in new[] { $"PRIZEEXCHANGE_NAME_{offer.Id}", $"PRIZEEXCHANGE_BODY_{offer.Id}" }.Where(text => !texts.Contains(text)))
                Wrong(offer, $"{text} is missing: players would see its key");
    }

    /// <summary>Players learn one word for each thing: words.list has the ones that would be a second.</summary>
    private void OneWord()
    {
        var path = Path.Combine(compiler.Content, "texts", "words.list");
        if (!File.Exists(path)) return;
        var instead = File.ReadLines(path).Where(line => line is not ['#', ..]).Select(line => line.Split(" = "))
            .ToDictionary(pair => pair[0], pair => pair[1], StringComparer.OrdinalIgnoreCase);
        var refused = new Regex($@"\b({string.Join('|', instead.Keys)})s?\b", RegexOptions.IgnoreCase);
        var texts = All<TextRecord>().Where(t => !ForDevelopers().IsMatch(t.Id)).Select(t => (Row: (object)t, t.Id, Text: t.ja));
        var dialogs = All<DialogPresetRecord>().Select(d => (Row: (object)d, d.Id, Text: $"{d.Caption} {d.Description} {string.Join(' ', d.Buttons)}"));
        var said = texts.Concat(dialogs)
            .Concat(All<NotificationRecord>().Select(n => (Row: (object)n, Id: n.Trigger, Text: $"{n.NotificationTitle} {n.NotificationText}")))
            .Concat(All<KeywordDefinitionRecord>().Select(k => (Row: (object)k, Id: $"the keyword {k.Id}", k.Text)))
            .Concat(All<AbilityTextRecord>().Select(a => (Row: (object)a, Id: $"the ability {a.Id}", a.Text)));
        foreach (var (row, id, text) in said)
            if (refused.Match(text) is { Success: true } found) Wrong(row, $"{id} says '{found}': here that is '{instead[found.Groups[1].Value]}'");
    }

    private static bool HasStray(string text) => Place().Replace(text, "").AsSpan().IndexOfAny('{', '}') >= 0;

    [GeneratedRegex("^(Debug|Gallery|Matchmaker|Fight_Debug)")]
    private static partial Regex ForDevelopers();

    [GeneratedRegex(@"\{\d(:[^{}]+)?\}")]
    private static partial Regex Place();
}
