namespace Sixfold.Shared;

/// <summary>A mistake in a source. Its report adds the place, and the known word that comes closest.</summary>
public sealed class SourceFault(string text, string word = "", IEnumerable<string>? known = null) : FormatException(text)
{
    public string Word => word;
    public IEnumerable<string> Known => known ?? [];
}

/// <summary>A fault with its place, and the card that has it if the fault doesn't say.</summary>
public sealed record Mistake(string File, int Line, SourceFault Fault, string Card = "");
