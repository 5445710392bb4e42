using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

public enum LayerCardMenuMaterializeDialogButtonId { None, OK, Cancel }

/// <summary>Asks whether to turn a special print into materials, and shows them. The first button agrees.</summary>
public sealed class LayerCardMenuMaterializeDialog : LayerMenuButtonsDialog<LayerCardMenuMaterializeDialogButtonId>
{
    [Scene] private MaterialInfo? _materialInfo;
    private MaterializeDialogArgv? _handle;
    private long _material;

    public static Answer Open(StateStack s, IOpener from, MaterializeDialogArgv card) =>
        WayIn.Dialog<LayerCardMenuMaterializeDialog>(s, from, new("CardMenu_MaterializeDialog", "Menus_CardDetail"), card);

    /// <param name="argv">Answer, camera and a <see cref="MaterializeDialogArgv"/>.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _handle = argv.SafeGetElementAt(2) as MaterializeDialogArgv;
        if (_handle?.Card is { } card) BodyLabel?.Text = Lost(card);
        _materialInfo?.Setup(_handle?.MaterializeData);
        _materialInfo?.OnSelectedCallback = id => _material = id;
        _material = 0;
        Open();
    }

    /// <summary>What the player loses: one copy, and perhaps one that a deck needs.</summary>
    private static string Lost(ModelCard card)
    {
        var text = GameData.GetLocalizedTextWithFormat(
            card.PossessCount > 1 ? "CARDMENU_MATERIALIZEDIALOG_ONE_OF" : "CARDMENU_MATERIALIZEDIALOG_LAST", card.PossessCount, card.Name);
        bool HasAllCopies(ModelDeck deck) => deck.Cards.Where(copy => copy.Id == card.Id).Sum(copy => copy.Count) == card.PossessCount;
        var deck = gv.Instance?.UserDeckList?.Select(deck => new ModelDeck(deck)).FirstOrDefault(HasAllCopies);
        return deck == null ? text : GameData.GetLocalizedText("CARDMENU_MATERIALIZEDIALOG_IN_DECK", deck.DeckName) + "\n" + text;
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _material = 0;
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id != LayerCardMenuMaterializeDialogButtonId.None)
        {
            var agrees = Clicked.Id == LayerCardMenuMaterializeDialogButtonId.OK;
            SoundManager.PlayCommon(agrees ? "decide_small" : "cancel");
            Result?.ResultDialogButtonId = agrees ? DialogButtonId.Button1 : DialogButtonId.Button2;
            Close(s);
        }
        else if (_material > 0 && Interactable)
        {
            SoundManager.PlayCommon("select");
            MaterialHelper.PushStateShowMaterial(s, this, _material);
        }

        return StateStackResult.Yield;
    }
}
