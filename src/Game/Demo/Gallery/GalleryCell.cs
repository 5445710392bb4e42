using Client.Scenes.Menus;

namespace Sixfold.Game.Demo.Gallery;

/// <summary>A cell of the gallery's grid: a card and its number on the shelf.</summary>
public sealed class GalleryCell(int number) : CircularRecordMenu
{
    public int Number => number;
}

public sealed class GalleryCellEntity : CircularEntityMenu
{
    [Scene] private Sprite[] _faces = [];
    [Scene] private Image? _face;
    [Scene] private Label? _numberLabel;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        var number = ((GalleryCell)Record!).Number;
        // Neighbours differ, even from one row to the next.
        _face!.Sprite = _faces[number * 5 % _faces.Length];
        _numberLabel!.Text = $"{number:N0}";
    }
}
