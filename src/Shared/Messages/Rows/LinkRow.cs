namespace Nexa;

/// <summary>Whether the account is linked to an outside sign-in.</summary>
public class LinkRow : KeptRow
{
    public int InheritSNSType { get => Get<int>(); init => Put(value); }
    public bool IsAlreadyLinked { get => Get<bool>(); init => Put(value); }
    public string InheritCode { get => Get<string>(); init => Put(value); }
}
