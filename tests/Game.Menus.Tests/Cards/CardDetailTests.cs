/*
 * Plays button presses on the card detail layer and checks both the deck that results and the
 * changes reported to the layer below. Each word of a case picks a card with UpdateCard and then
 * adds, removes or sets a trigger. Below collects the reported actions, which are turned back into
 * the same short words for comparison. Frames run between the steps, because the layer works
 * through its states over time.
 */
using Client.DataModel;
using static Client.Scenes.Menus.LayerMenuCardDetail;
using static Sixfold.Game.Menus.Tests.Binder;

namespace Sixfold.Game.Menus.Tests;

public class CardDetailTests
{
    private readonly Stage _stage = new();

    /// <summary>"+1a" adds a copy, "-1a" removes one, "s1a" gives the card that trigger. Refused changes aren't reported to the screen below.</summary>
    [Theory]
    [InlineData("1a*4", "", "+1a +1a +1a +1a +1a", "1a*4", "+1a +1a +1a +1a")]
    [InlineData("0a 0b", "0a", "+0a +0b", "0b", "+0b")]                          // one leads
    [InlineData("1a*4 1a+", "1a*3", "+1a+ +1a", "1a*3 1a+", "+1a+")]             // four of a name, whatever the print
    [InlineData("1a+", "", "+1a+ +1a+", "1a+", "+1a+")]                          // a special print isn't lent
    [InlineData("1a", "", "+1b +1b", "1b*2", "+1b +1b")]                         // cards that aren't owned can be planned with
    [InlineData("1a", "1a", "-1a -1a +1a", "1a", "-1a +1a")]
    [InlineData("3a", "", "h3a s3a +3a s3a", "3a", "s3a +3a s3a")]
    public void What_goes_into_the_deck(string owned, string deck, string does, string after, string told)
    {
        // In the case "1a*4 1a+" with three 1a in the deck, the special print makes four of that
        // name, so the next 1a is refused and goes unreported. In the last case, heal is refused
        // for the grade 3 card, while the other trigger is accepted both before and after a copy
        // is in.
        Open(owned);
        var (below, result) = (new SceneObject("below").Add<Below>(), new ResultMenuDialog());
        var detail = new SceneObject("detail").Add<LayerMenuCardDetail>();
        // No layout is loaded here, so the group that one would supply is attached by hand.
        detail.CanvasGroup = detail.Object.Add<Group>();
        var cards = new[] { "0a", "0b", "1a", "1a+", "1b", "3a" }.Select(card => new ModelCard(Id(card), 0, 1, false, false)).ToList();
        var argv = new CardDetailArgv(null, null, null) { ModelCards = cards, SelectedCardId = cards[0].Id, IsCommon = false, IsSingle = false, IsShowTrigger = true, IsOrganize = true, IsShowPR = true };
        foreach (var (card, count, _) in Read(deck)) argv.DeckCards[Id(card)] = count;
        detail.Initialize([result, null, argv]);
        below.PushLayer(detail);
        // Lets the layer finish opening before the first press.
        Tick(20);

        foreach (var word in does.Split(' '))
        {
            detail.UpdateCard(detail.Fsm, Id(word[1..]));
            if (word[0] is '+' or '-') detail.OnClickedButton(word[0] == '+' ? "Add" : "Remove");
            else detail.SelectTrigger_((TriggerId)"-cdsh".IndexOf(word[0]));
            Tick(1);
        }

        detail.OnClickedButton("Close");
        Tick(1);
        // Cards taken down to zero may stay in the dictionary and are skipped; sorting by id makes
        // the text independent of insertion order.
        Assert.Equal(after, string.Join(' ', argv.DeckCards.Where(own => own.Value > 0).OrderBy(own => own.Key).Select(own => Name(own.Key) + (own.Value > 1 ? $"*{own.Value}" : ""))));
        Assert.Equal(told, string.Join(' ', below.Told.Select(a => $"{(a.Action == CardDetailActionCategory.Add ? '+' : a.Action == CardDetailActionCategory.Remove ? '-' : "-cdsh"[(int)a.Trigger])}{Name(a.CardId)}")));

        string Name(long id) => new[] { "0a", "0b", "1a", "1a+", "1b", "3a" }.First(card => Id(card) == id);

        void Tick(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                // The layer is ticked by hand before each frame of the stage.
                detail.OnTickFrame();
                _stage.Frames();
            }
        }
    }

    private sealed class Below : SceneLayerBase, ICardDetail
    {
        public readonly List<CardDetailAction> Told = [];
        public void UpdateCardDetail(List<CardDetailAction> actions, long id) => Told.AddRange(actions);
    }
}
