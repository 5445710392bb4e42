namespace Client.Scenes.Menus;

/// <summary>One field of a folded sheet, with the folds to its right and below.</summary>
public sealed class PageField : Component
{
    [Scene] public Transform? Body;
    [Scene] private Transform? _down, _across;

    internal void Fold(Vector2 size, bool last, bool lowest)
    {
        _down!.Resize(_down.Size.X, size.Y);
        _across!.Resize(size.X, _across.Size.Y);
        GameHelper.SetActive(_down.Object, !last);
        GameHelper.SetActive(_across.Object, !lowest);
    }
}
