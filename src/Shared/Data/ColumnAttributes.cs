namespace Sixfold.Shared;

// What a column may hold. One checker reads these for all tables; only what they can't say is checked by code of its own.

/// <summary>
/// An id, or a list of ids, of rows in each of the named tables;
/// 0 and below, or an empty text, name nothing. On a class it applies to the class's own id.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class)]
public sealed class RefAttribute(params string[] tables) : Attribute
{
    public string[] Tables { get; } = tables;
}

/// <summary>The number of a group of rows. The named columns (<c>Deck.GroupId</c>) name such groups, and each group that they name needs a row here.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class GroupAttribute(params string[] owners) : Attribute
{
    public string[] Owners { get; } = owners;
}

/// <summary>A number, or a list of numbers, of an enumeration; sources write the member's name.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MemberAttribute(Type enumeration) : Attribute
{
    public Type Enumeration { get; } = enumeration;
}

/// <summary>The id of a text, or nothing.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TextIdAttribute : Attribute;

/// <summary>A date like <c>2025/01/31 05:00:00</c>, or nothing.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DateAttribute : Attribute;

/// <summary>The id of a thing that players can own. Its kind and amount are in two columns beside it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RewardAttribute(string type = "Type", string count = "Count") : Attribute
{
    public string Type { get; } = type;
    public string Count { get; } = count;
}

public enum AssetKind { Bundle, Sheet, Cue }

/// <summary>The name of something in the built content, or nothing.</summary>
/// <param name="kind">What it names.</param>
/// <param name="at">For a bundle the form of its full name, <c>clanevent/{0}</c>; for a cue its sheet, or the column that names it.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AssetAttribute(AssetKind kind, string at = "") : Attribute
{
    public AssetKind Kind { get; } = kind;
    public string At { get; } = at;
}
