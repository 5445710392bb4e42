namespace Client.Scenes;

/// <summary>Digits as wide as kanji, for captions.</summary>
public static class NumberTextHelper
{
    private const int Widening = '０' - '0';

    public static string ToFullWidth(int num) => string.Concat(num.ToString().Select(c => char.IsAsciiDigit(c) ? (char)(c + Widening) : c));

    /// <summary>Other characters stay as they are.</summary>
    public static string ToHalfWidth(char num) => (num is >= '０' and <= '９' ? (char)(num - Widening) : num).ToString();
}
