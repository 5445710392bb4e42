namespace Client.Scenes.Menus;

/// <summary>Recommended decks have an adviser who speaks for them: the fighter of the chosen Fold, above the notices.</summary>
public sealed partial class LayerCardMenuDeckBBSTop
{
    [Scene] private FighterStage? _adviser;
    [Scene] private Transform? _advice;
    /// <summary>Hidden while the adviser is there: the lamp would be on their head.</summary>
    [Scene] private SceneObject? _lamp;

    private float _viewerHeight;

    private bool IsRecommended => CurrentMode == BBSMode.Recommended;
    /// <summary>The fighter who speaks for the board: for all Folds together, one who belongs to none.</summary>
    private long AdviserSkin => SupplyHelper.GetDefaultSkinId(_clanMenu!.ClanId > 0 ? _clanMenu.ClanId : DeckRules.AnyClan);

    private void ShowAdvice()
    {
        GameHelper.SetActive(_advice, IsRecommended);
        GameHelper.SetActive(_lamp, !IsRecommended);
        var list = _viewer!.RectTransform;
        if (_viewerHeight == 0) _viewerHeight = list.Size.Y;
        list.Resize(list.Size.X, _viewerHeight - (IsRecommended ? _advice?.Size.Y ?? 0 : 0));
    }

    private void PushStateAdviser(StateStack s)
    {
        var skin = AdviserSkin;
        s.Push(level =>
        {
            level.Pull();
            _adviser?.Show(Model!.ObjectPool, skin, "wave");
            return StateStackResult.Yield;
        });
        MenuStateDelegates.PushStateFigureLoader(s, [skin], Model!.ObjectPool);
    }
}
