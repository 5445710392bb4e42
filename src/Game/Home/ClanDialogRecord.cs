namespace Client.Scenes.Menus;

/// <summary>A line of the dialog that lists clans.</summary>
public sealed class ClanDialogRecord(string name) : CircularRecordMenu
{
    public string Name { get; } = name;
}
