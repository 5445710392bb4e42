namespace Client.DataModel.Tables;

/// <summary>A notification of the device.</summary>
public sealed class NotificationRecord : MasterRecord<long>
{
    public long NotificationType;
    public string Trigger = "";
    public long NotificationTime;
    public string NotificationTitle = "";
    public string NotificationText = "";
}

public sealed class NotificationTable : MasterTable<long, NotificationRecord>;
