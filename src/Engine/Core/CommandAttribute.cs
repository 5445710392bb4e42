namespace Sixfold.Engine;

/// <summary>A <c>./dev</c> command: a static method <c>int Run(Options o)</c>, where 0 is good. One class, one file, no list to edit.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CommandAttribute(string name, string usage) : Attribute
{
    public string Name { get; } = name;
    /// <summary>
    /// Arguments and one sentence, as <c>./dev</c> without arguments prints them. Words in CAPITALS at its beginning must be given, or else this
    /// is all that is told: a command that tells more writes [WORD]. [--flag] takes no value.
    /// </summary>
    public string Usage { get; } = usage;
}
