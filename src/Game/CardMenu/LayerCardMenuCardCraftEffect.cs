using Client.Scripts;
namespace Client.Scenes.Menus;

/// <summary>A card folds itself out of its scraps. A tap ends it early.</summary>
public sealed class LayerCardMenuCardCraftEffect : LayerMenuDialogBase
{
    private const string Clip = "CardCraft";

    [Scene] private MenuCard? _print;
    [Scene] private ClipPlayer? _effect;

    /// <param name="argv">Answer, camera, then the card and where its picture comes from.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        if (argv.SafeGetElementAt(2) is ModelCard card) _print?.Setup(card, argv.SafeGetElementAt(3) as IllustKit);
        Fsm.Init(StateEffect_);
        PushStateTransitionInAnimation(Fsm, MoveSeconds);
        Fsm.Push(StateInit_);
    }

    public override void Reset()
    {
        base.Reset();
        _print?.Reset();
    }

    private StateStackResult StateEffect_(StateStack s)
    {
        if (s.Phase == 0)
        {
            s.Phase = 1;
            DeckSounds.Craft();
            _effect?.Play(Clip);
        }
        else if (s.Phase == 1 && (_effect?.Playing != true || ClickedId == DialogButtonId.Button1))
        {
            s.Phase = 2;
            Close(s);
        }

        return StateStackResult.Yield;
    }
}
