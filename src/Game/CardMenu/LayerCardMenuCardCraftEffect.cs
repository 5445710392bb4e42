using Client.Scripts;
namespace Client.Scenes.Menus;

/// <summary>A card folds itself from its scraps. A tap ends it early.</summary>
public sealed class LayerCardMenuCardCraftEffect : LayerMenuDialogBase
{
    private const string Clip = "CardCraft";

    [Scene] private MenuCard? _print;
    [Scene] private ClipPlayer? _effect;

    public static Answer Open(StateStack s, IOpener from, ModelCard card) =>
        WayIn.Dialog<LayerCardMenuCardCraftEffect>(s, from, new("CardMenu_CardCraftEffect", "Menus_CardDetail"), card, from.Opener.ItemKit?.IllustKit);

    /// <param name="argv">Answer, camera, the card and the <see cref="IllustKit"/> with its picture.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        if (argv.SafeGetElementAt(2) is ModelCard card) _print?.Setup(card, argv.SafeGetElementAt(3) as IllustKit);
        ShowStart();
        Fsm.Init(CoPlay(Fsm));
        PushStateTransitionInAnimation(Fsm, MoveSeconds);
        Fsm.Push(StateInit_);
    }

    public override void Reset()
    {
        base.Reset();
        _print?.Reset();
    }

    /// <summary>The effect's pictures are already in their starting state while the screen is still appearing.</summary>
    private void ShowStart()
    {
        if (_effect == null) return;
        _effect.Play(Clip);
        _effect.Sample();
        _effect.Stop();
    }

    private IEnumerator CoPlay(StateStack s)
    {
        DeckSounds.Craft();
        _effect?.Play(Clip);
        do yield return null;
        while (_effect?.Playing == true && ClickedId != DialogButtonId.Button1);
        Close(s);
    }
}
