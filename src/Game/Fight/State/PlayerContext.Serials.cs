namespace Client.Scenes.Fight;

/// <summary>
/// Serial numbers order the commands of this side's turns on every client. Their lowest bit is the side's preemptive id,
/// and 0 is never given out.
/// </summary>
public sealed partial class PlayerContext
{
    /// <summary>The last number given out or seen.</summary>
    public int IssuedSerialNo { get; private set; }
    /// <summary>The last number that was executed.</summary>
    public int LatestSerialNo { get; private set; }

    public void SetPreemptiveId(int id) => (PreemptiveId, IssuedSerialNo) = (id, -id);
    public int TakeSerialNo() => IssuedSerialNo += 2;
    public bool IsValidSerialNo(int value) => value != 0 && (value & 1) == PreemptiveId && value > LatestSerialNo;

    /// <summary>A stored fight's numbers may not fit together. The next one has to be valid all the same, or no command would ever run.</summary>
    public void RepairSerials()
    {
        IssuedSerialNo = Math.Max(IssuedSerialNo, LatestSerialNo);
        if ((IssuedSerialNo & 1) != PreemptiveId) IssuedSerialNo--;
    }

    /// <summary>True once for each number, in rising order: then its command may run.</summary>
    public bool ModifyLatestSerialNo(int value)
    {
        if ((value & 1) != PreemptiveId) return false;
        IssuedSerialNo = Math.Max(IssuedSerialNo, value);
        if (value <= LatestSerialNo) return false;
        LatestSerialNo = value;
        return true;
    }
}
