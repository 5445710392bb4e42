using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerFightReceptionShopTournamentResultDialogButtonId { None, ItemDetail, Close }

/// <summary>What a climb has brought, with a crown over it for the top.</summary>
public sealed class LayerFightReceptionShopTournamentResultDialog : LayerMenuButtonsDialog<LayerFightReceptionShopTournamentResultDialogButtonId>
{
    private const float RowHeight = 92;
    private const int Columns = 2, Rows = 6;

    [Scene] public SceneObject? OverallVictoryRoot;
    [Scene] public UIShopTournamentResultListItem? ResultListItemParent;

    private float? _frameHeight;

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="prizes">What it has brought.</param>
    /// <param name="texts">Title and body.</param>
    /// <param name="isTop">Whether the player has reached the top.</param>
    public static Answer Open(StateStack s, IOpener from, ShopTournamentResultRecord[] prizes, DialogTexts texts, bool isTop) =>
        WayIn.Dialog<LayerFightReceptionShopTournamentResultDialog>(
            s, from, "FightReception_ShopTournamentResult", from.Opener.Model, prizes, texts.Title, texts.Body, isTop);

    /// <param name="argv">Answer, camera, the caller's model, the prizes, title, text, whether it was the top.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var prizes = (ShopTournamentResultRecord[])argv![3]!;
        TitleLabel?.Text = (string)argv[4]!;
        BodyLabel?.Text = ((string)argv[5]!).Replace("\\n", "\n");
        GameHelper.SetActive(OverallVictoryRoot, argv.ElementAtOrDefault(6) is true);
        foreach (var prize in prizes) prize.SetCallback(OnClickedItemThumbnail);
        ResultListItemParent?.Setup(prizes);
        // The frame is only as high as its rows.
        _frameHeight ??= FrameTransform?.Size.Y;
        FrameTransform?.Resize(FrameTransform.Size.X, _frameHeight!.Value - (Rows - Math.Clamp((prizes.Length + Columns - 1) / Columns, 1, Rows)) * RowHeight);
        Open();
    }

    public void OnClickedItemThumbnail(long id) => Clicked.Take(LayerFightReceptionShopTournamentResultDialogButtonId.ItemDetail, id, Interactable);

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case LayerFightReceptionShopTournamentResultDialogButtonId.Close:
                SoundManager.PlayCommon("decide_small");
                Result?.ResultDialogButtonId = DialogButtonId.Button1;
                Close(s);
                break;
            case LayerFightReceptionShopTournamentResultDialogButtonId.ItemDetail:
                SoundManager.PlayCommon("select");
                MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, Clicked.About, isBlackFrame: false);
                break;
        }

        return StateStackResult.Yield;
    }
}
