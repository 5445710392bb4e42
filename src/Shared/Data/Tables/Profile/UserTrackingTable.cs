namespace Client.DataModel.Tables;

/// <summary>A deed that is reported once.</summary>
public sealed class UserTrackingRecord : MasterRecord<string>
{
    public string KestrelToken = "";
    public string Category = "";
    public bool Once;
    public int[] Args = new int[1];
}

public sealed class UserTrackingTable : MasterTable<string, UserTrackingRecord>;
