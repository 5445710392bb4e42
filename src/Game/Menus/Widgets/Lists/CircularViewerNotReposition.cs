namespace Client.Scenes.Menus;

/// <summary>Records stay where their creator has put them; the creator also sets the content's size.</summary>
public sealed class CircularViewerNotReposition : CircularViewerScroll
{
    protected override void SetRectOfRecords(IReadOnlyList<CircularRecordMenu> records) { }
}
