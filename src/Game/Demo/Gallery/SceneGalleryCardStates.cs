using Client.Scenes.Menus;
using Client.Scripts;

namespace Sixfold.Game.Demo.Gallery;

/// <summary>All the ways in which menus show a card.</summary>
public sealed class SceneGalleryCardStates : GalleryScene<SceneModel>
{
    /// <param name="Card">Its number in content/cards.</param>
    private sealed record Example(string Says, long Card, TriggerId Trigger = TriggerId.None, int Count = 1, bool Owned = true, bool Special = false);

    private static readonly Example[] Pool =
    [
        new("Yours", 11101011, Count: 4),
        new("Just come", 11101051),
        new("Touched", 11201091, Count: 2),
        new("Sentinel", 11201081, Count: 3),
        new("Critical", 11201041, TriggerId.Critical, 2),
        new("Draw", 11201061, TriggerId.Draw, 4),
        new("Stand", 11201101, TriggerId.Stand),
        new("Heal", 11201111, TriggerId.Heal, 2),
        new("Special print", 11201051, Special: true),
        new("All in the deck", 11201021, Count: 0),
        new("Four of a name", 11101031, Count: 3),
        new("Not yours yet", 11201031, Owned: false),
    ];

    private static readonly Example[] Deck =
    [
        new("Leads the deck", 11201071),
        new("In the deck", 11101041, Count: 4),
        new("Only planned", 11201051, Count: 2, Owned: false),
    ];

    private const int JustCome = 1, Touched = 2, FourOfAName = 10;

    [Scene] private CardListEntity[] _pool = [];
    [Scene] private DeckCardEntity[] _deck = [];
    [Scene] private MenuCard? _onItsWay;
    [Scene] private Label[] _says = [];

    protected override IEnumerator CoShow(StateStack s)
    {
        var kit = IllustManager.Kit;
        for (var i = 0; i < _pool.Length; i++)
        {
            var card = new CardListRecord(Card(Pool[i]), kit) { ForceGrayscale = i == FourOfAName };
            card.ModelCard!.SetIsNew(i == JustCome);
            _pool[i].Setup([i, card]);
            _pool[i].SetSelected(i == Touched);
        }

        for (var i = 0; i < _deck.Length; i++) _deck[i].Setup(new DeckCardRecord(Card(Deck[i]), Deck[i].Owned, kit));
        _onItsWay?.Setup(Card(Pool[0]), null);
        foreach (var (label, example) in _says.Zip([.. Pool, .. Deck, new("On its way", 0)])) label.Text = example.Says;
        TransitionController.SetWaiting(false);
        yield break;
    }

    private static ModelCard Card(Example example) =>
        new(example.Card * 1000 + (example.Special ? 12 : 11), (long)example.Trigger, example.Count, true, example.Owned);
}
