namespace Client.Scenes.Menus;

/// <summary>Records stay where their creator has put them, and he gives the content its size.</summary>
public sealed class CircularViewerNotReposition : CircularViewerScroll
{
    protected override void SetRectOfRecords(IReadOnlyList<CircularRecordMenu> records) { }
}
