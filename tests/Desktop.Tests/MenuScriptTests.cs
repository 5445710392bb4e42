using Sixfold.Engine;
using Sixfold.Game.Boot;

namespace Sixfold.Desktop.Tests;

/// <summary>Scripts that need the game's own server: menus log in.</summary>
public class MenuScriptTests
{
    [Theory]
    [InlineData("side-rounds.txt", "round 2")]
    [InlineData("news.txt", "shot news-read.png")]
    [InlineData("items.txt", "shot items-ask.png")]
    [InlineData("profile.txt", "shot profile-clan.png")]
    [InlineData("friends.txt", "shot friends-asked.png")]
    [InlineData("side.txt", "shot side-options-asks.png")]
    [InlineData("menus.txt", "round 3")]
    // Whoever is opened last lies on top, whichever was loaded first.
    [InlineData("layers.txt", "round 3")]
    [InlineData("back.txt", "music bgm/bgm_home")]
    [InlineData("bad-start.txt", "music bgm/bgm_home")]
    [InlineData("title-menu.txt", "until Title_TermsOfService/Agreed usable")]
    [InlineData("slow-home.txt", "within 1 Home_Options/Default usable")]
    [InlineData("tabs.txt", "shot tabs-home.png")]
    [InlineData("bad-home.txt", "until FightReception_Top/RankMatching usable")]
    [InlineData("new-day.txt", "expect dialog/0 gone")]
    [InlineData("popups.txt", "shot popups-manual-open.png")]
    [InlineData("lists.txt", "shot lists-album.png")]
    [InlineData("stall.txt", "shot stall-tickets.png")]
    [InlineData("grades.txt", "shot grades-detail.png")]
    [InlineData("missions.txt", "shot missions-ever.png")]
    [InlineData("openings.txt", "shot packs-result.png")]
    [InlineData("bad-shop.txt", "shot bad-exchange-gone.png")]
    [InlineData("story-ways.txt", "round 3")]
    [InlineData("birthday.txt", "shot birthday-shop.png")]
    [InlineData("slates.txt", "shot lessons-next.png")]
    [InlineData("challenges.txt", "shot challenges-back.png")]
    [InlineData("season-way.txt", "until Menus_ShpRewardList gone")]
    [InlineData("hellos.txt", "shot hello-birthday.png")]
    [InlineData("story.txt", "shot story-next-letter.png")]
    [InlineData("story-killed.txt", "until Home_Top/Story shows")]
    [InlineData("first-hour.txt", "shot first-home.png")]
    [InlineData("bad-stories.txt", "until BootUp shows")]
    [InlineData("guide.txt", "shot guide-open.png")]
    [InlineData("decks.txt", "until CardMenu_Top/CardList shows")]
    [InlineData("card-list.txt", "until CardMenu_Top/CardList shows")]
    [InlineData("fast-hands.txt", "round 3")]
    [InlineData("deck-fight.txt", "shot deck-fight-begins.png")]
    [InlineData("deck-lesson.txt", "until CardMenu_Top/CardList shows")]
    [InlineData("lessons.txt", "shot lessons-recommended.png")]
    [InlineData("bad-decks.txt", "shot bad-decks-unsaved.png")]
    [InlineData("board.txt", "until CardMenu_DeckBBSTop/Post shows")]
    [InlineData("foil.txt", "until Menus_CardDetail gone")]
    [InlineData("deck-view.txt", "result Button2")]
    [InlineData("card-detail.txt", "shot card-detail-picture.png")]
    [InlineData("fighters.txt", "shot fighters-home.png")]
    [InlineData("tournament.txt", "until FightReception_ShopTournament gone")]
    [InlineData("season.txt", "until Home_Top/Story usable")]
    [InlineData("legends.txt", "until FightReception_Top/RankMatching usable")]
    [InlineData("straight.txt", "shot straight-end.png")]
    [InlineData("results.txt", "to Story_Select")]
    [InlineData("killed-result.txt", "shot killed-result-lost.png")]
    [InlineData("bad-results.txt", "shot bad-results-refused.png")]
    [InlineData("letters.txt", "until Home_Top/PresentBox shows")]
    [InlineData("exchange.txt", "until Home_ShopTop/Exchange shows")]
    [InlineData("gems.txt", "until Home_ShopTop/Exchange shows")]
    [InlineData("purchase.txt", "shot purchase-home.png")]
    [InlineData("clan-event.txt", "until Home_Top/ClanEvent usable")]
    [InlineData("elemental-event.txt", "until Home_Top/ElementalEvent usable")]
    [InlineData("season-board.txt", "until Home_Top/SeasonEvent usable")]
    [InlineData("rolls.txt", "expect SeasonEvent_Top/RollDice usable")]
    [InlineData("board-screens.txt", "until SeasonEvent_Top/DiceLabel text")]
    [InlineData("event-ways.txt", "until ClanEvent_Top/Fight usable")]
    [InlineData("events-end.txt", "expect Upper/CardsLabel text")]
    [InlineData("bad-events.txt", "until Home_Top/SeasonEvent usable")]
    [InlineData("accounts.txt", "shot accounts-home.png")]
    [InlineData("room.txt", "shot room-again.png")]
    [InlineData("visit.txt", "shot visit-again.png")]
    [InlineData("bad-room.txt", "shot bad-room-warehouse.png")]
    [InlineData("muddle.txt", "shot muddle.png")]
    public void Menus_bear_what_players_do(string script, string told)
    {
        var host = new HeadlessHost();
        var text = File.ReadAllText(Path.Combine(Home.Root, "tests/scripts", script));
        host.Http = LocalGame.For(host, new([], TextWriter.Null), ScriptCommand.AccountOf(ScriptLine.Read(script, text), new([], TextWriter.Null)));
        var stage = new Stage(host);
        Managers.Stand();
        Assert.Contains(told, stage.Play(text, script));
        // What is to be heard is there, and can be read, unless the script has damaged it.
        Assert.DoesNotContain(stage.Said, said => !script.StartsWith("bad-", StringComparison.Ordinal) && (said.StartsWith("There is no cue sheet", StringComparison.Ordinal) || said.Contains(" has no cue ") || said.Contains("invalid data while decoding")));
    }
}
