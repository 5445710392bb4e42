using System.Globalization;
using System.Text;
using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>Keeps emoji and excess length out of a text field.</summary>
public sealed class InputValidator : Component
{
    private static readonly PerWorld<(int Min, int Max)[][]?> Emoji = new(() => null);

    [Scene] public TextField? InputField;
    /// <summary>Shows how much of the limit is used.</summary>
    [Scene] public Label? LengthLabel;
    /// <summary>0: no limit.</summary>
    [Scene] public int CharacterLimit;

    protected override void OnCreate()
    {
        InputField?.Changed.Add(OnValueChanged);
        ShowLength();
    }

    public void SetCharacterLimit(int value)
    {
        CharacterLimit = value;
        ShowLength();
    }

    /// <summary>What the field keeps of a text.</summary>
    public string Clean(string text) => RemoveOverString_(RemoveEmoji_(text));

    private void OnValueChanged(string text)
    {
        InputField!.Text = Clean(text);
        ShowLength();
    }

    private void ShowLength() => LengthLabel?.Text = CharacterLimit > 0 ? $"{InputField?.Text.Length ?? 0}/{CharacterLimit}" : "";

    /// <summary>The part of a text that fits, without half a character at its end.</summary>
    private string RemoveOverString_(string text)
    {
        if (CharacterLimit <= 0 || text.Length <= CharacterLimit) return text;
        return text[..(char.IsHighSurrogate(text[CharacterLimit - 1]) ? CharacterLimit - 1 : CharacterLimit)];
    }

    private static string RemoveEmoji_(string text)
    {
        var runes = text.EnumerateRunes().ToArray();
        var kept = new StringBuilder();
        for (var i = 0; i < runes.Length;)
        {
            var length = EmojiAt(runes.AsSpan(i));
            if (length == 0) kept.Append(runes[i]);
            i += Math.Max(1, length);
        }

        return kept.ToString();
    }

    /// <summary>The length of the longest emoji that begins here; 0 for none.</summary>
    private static int EmojiAt(ReadOnlySpan<Rune> runes)
    {
        var longest = 0;
        foreach (var sequence in Emoji.Value ??= [.. (GameData.EmojiCodesTable?.Records ?? []).Select(Read)])
        {
            if (sequence.Length <= longest || sequence.Length > runes.Length) continue;
            var fits = true;
            for (var i = 0; i < sequence.Length && fits; i++) fits = runes[i].Value >= sequence[i].Min && runes[i].Value <= sequence[i].Max;
            if (fits) longest = sequence.Length;
        }

        return longest;
    }

    /// <summary>"0030-FE0F" to "0039-FE0F": two signs, each in its range.</summary>
    private static (int Min, int Max)[] Read(EmojiCodesRecord record) => [.. Codes(record.UnicodeMin).Zip(Codes(record.UnicodeMax))];

    private static IEnumerable<int> Codes(string text) => text.Split('-').Select(code => int.Parse(code, NumberStyles.HexNumber, CultureInfo.InvariantCulture));
}
