namespace Sixfold.Engine;

/// <summary>A <c>./dev</c> command: a static method <c>int Run(Options o)</c>, where 0 means success. One class, one file, no list to edit.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CommandAttribute(string name, string usage) : Attribute
{
    public string Name { get; } = name;
    /// <summary>
    /// Arguments and one sentence, as <c>./dev</c> without arguments prints them. Leading words in CAPITALS are required: if one is missing,
    /// only this text is printed. An optional one is written [WORD]. [--flag] takes no value.
    /// </summary>
    public string Usage { get; } = usage;
}
