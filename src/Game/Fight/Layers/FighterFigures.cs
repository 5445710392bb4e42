namespace Client.Scenes.Fight;

/// <summary>Both fighters on a screen. They are made each time it opens, and removed when it closes.</summary>
internal sealed class FighterFigures
{
    private readonly List<SceneObject> _figures = [];
    private ModelFight? _model;

    public void Show(ModelFight model, IReadOnlyList<Transform> places)
    {
        Clear();
        _model = model;
        foreach (var (i, place) in places.Index())
        {
            var figure = model.NewCharacterSkin(model.Context.Players[i]);
            if (figure == null) continue;
            GameHelper.SetParentAndResetSRT(figure.Transform, place);
            GameHelper.SetActive(figure, true);
            _figures.Add(figure);
        }
    }

    public void Clear()
    {
        foreach (var figure in _figures) _model!.DelCharacterSkin(figure);
        _figures.Clear();
    }
}
