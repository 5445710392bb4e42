namespace Client.Scenes.Fight;

/// <summary>Shipping numbers: one sequence over all commands that either client sends.</summary>
public sealed partial class FightContext
{
    /// <summary>The highest number given out or received.</summary>
    public int IssuedShippingNo { get; private set; }
    /// <summary>The last one in unbroken sequence; 0 accepts whatever comes next.</summary>
    public int LatestShippingNo { get; private set; }
    /// <summary>The other client's commands have a gap that isn't closed yet.</summary>
    public bool HasCommandLost { get; private set; }

    public int IssueShippingNo() => LatestShippingNo = ++IssuedShippingNo;
    public void SetIssuedShippingNo(int value) => IssuedShippingNo = value;
    public void SetLatestShippingNo(int value) => LatestShippingNo = value;
    public void SetCommandLost(bool value) => HasCommandLost = value;
    public void ResetCommandLost() => (HasCommandLost, LatestShippingNo) = (false, IssuedShippingNo);
}
