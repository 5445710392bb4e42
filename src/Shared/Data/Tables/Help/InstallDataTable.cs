namespace Client.DataModel.Tables;

/// <summary>A file to install.</summary>
public sealed class InstallDataRecord : MasterRecord<string>
{
    public int InstallType;
    public int LoadingType;
    public string Path = "";
    public string Md5 = "";
}

public sealed class InstallDataTable : MasterTable<string, InstallDataRecord>;
