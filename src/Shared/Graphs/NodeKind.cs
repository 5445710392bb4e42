namespace Sixfold.Shared.Graphs;

/// <summary>Where a node may stand.</summary>
public enum GraphScope
{
    /// <summary>Also in parts, which serve both.</summary>
    Any, Phase, Ability,
}

/// <param name="Name">As in the node's class.</param>
/// <param name="Type">What may be written here.</param>
/// <param name="Default">If nothing is written.</param>
public sealed record NodeField(string Name, ValueType Type, object Default);

/// <summary>One kind of node: a line of <see cref="NodeTable"/>.</summary>
/// <param name="Name">The name of its class.</param>
/// <param name="Scope">Where it may stand.</param>
/// <param name="Reads">Lists of the run that other nodes must have made.</param>
/// <param name="Makes">Lists that it makes; "action" for what a main phase must end with.</param>
/// <param name="Links">Where it may lead. Without any, the next statement follows.</param>
/// <param name="Outputs">How many names may follow "->".</param>
/// <param name="Fields">In the order in which values are written.</param>
public sealed record NodeKind(string Name, GraphScope Scope, string[] Reads, string[] Makes, string[] Links, int Outputs, NodeField[] Fields)
{
    public const string Success = "SuccessState", Failure = "FailureState";

    /// <summary>Answers yes or no, and so follows "if" and "while".</summary>
    public bool IsQuestion => Links.Contains(Success);

    /// <summary>Has several answers, and so follows "on".</summary>
    public bool IsChoice => Links.Length > 2;
}
