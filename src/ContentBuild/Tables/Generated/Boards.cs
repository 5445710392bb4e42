using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>From the texts of <c>content/boards</c> to the rows of the season event, and everything that belongs to each board: items, offers, dates.</summary>
public static class Boards
{
    private const int Weeks = 4, Dice = 1, MostDice = 12, MostTokens = 999999, GemsOfWheel = 30;
    private const long Gem = 101000000;
    /// <summary>
    /// What is won on a fight's square, what the boss guards, and what a story is worth.
    /// The boss's own story gives nothing: it leads straight into the fight, with no moment to hand anything over.
    /// </summary>
    private const int FightTokens = 10, BossTokens = 150, BossGems = 60, StoryGems = 10;
    private static readonly DateTime FirstDay = new(2026, 1, 5, 5, 0, 0);

    public static void Add(Rows rows, IEnumerable<(string Path, string Text)> files)
    {
        var texts = rows.Of<TextRecord>().DistinctBy(text => text.Id).ToDictionary(text => text.Id, text => text.ja);
        var fighters = rows.Of<CharacterRecord>().DistinctBy(who => who.NameId).ToDictionary(who => texts.GetValueOrDefault(who.NameId, ""));
        var decks = rows.Of<DeckRecord>().DistinctBy(deck => deck.NameId).ToDictionary(deck => texts.GetValueOrDefault(deck.NameId, ""));
        var cards = rows.Of<DeckItemRecord>().OrderBy(card => card.Id).ToLookup(card => card.GroupId);
        var boards = files.SelectMany(file => BoardBlock.Read(file.Path, file.Text, rows.Wrong)).Where(board => board.Squares.Length > 0)
            .OrderBy(board => board.Id).ToArray();
        for (var i = 0; i < boards.Length; i++) new Writer(rows, boards[i], fighters, decks, cards).Write(FirstDay.AddDays(7 * Weeks * i));
    }

    private sealed class Writer(
        Rows rows, BoardBlock board, Dictionary<string, CharacterRecord> fighters, Dictionary<string, DeckRecord> decks, ILookup<long, DeckItemRecord> cards)
    {
        private readonly Place _place = new(board.File, board.Line);

        private long Die => board.Die;
        private long Token => board.Token;

        public void Write(DateTime start)
        {
            if (Find("deck", decks) is not { } deck || Find("boss", fighters) is not { } boss || Find("piece", fighters) is not { } piece) return;
            Event(start, deck, piece);
            Items();
            Deck(deck);
            Squares();
            Wheel();
            Fights(boss);
            Stories();
            Offers(start);
        }

        private T? Find<T>(string trait, Dictionary<string, T> known) where T : class
        {
            if (known.GetValueOrDefault(board[trait]) is { } found) return found;
            rows.Wrong(new Place(board.File, board.LineOf(trait)), new SourceFault($"there is no {trait} '{board[trait]}'", board[trait], known.Keys));
            return null;
        }

        private void Event(DateTime start, DeckRecord deck, CharacterRecord piece) => Add(new SeasonEventRecord
        {
            Id = board.Id,
            StartDate = CellReader.Date(start),
            EndDate = CellReader.Date(start.AddDays(7 * Weeks)),
            SeasonEventDiceId = Dice,
            SpecialDiceGroupId = 1,
            TokenId = Token,
            DiceId = Die,
            RouletteType = board.Id,
            StoryGroupId = board.Id,
            ClanId = deck.ClanId,
            MyRoomCharalId = rows.Of<MyRoomCharacterRecord>().FirstOrDefault(who => who.TalkGroupId == piece.Id)?.Id ?? 0,
            FightSkinId = deck.SkinId,
            SleeveId = deck.SleeveId,
            MatId = deck.MatId,
            BGM = "bgm_board",
            FeverBGM = "bgm_board_fever",
            EventNameId = Text($"SEASON_EVENT_NAME_{board.Id}", board.Name),
            // The fighter who walks the board says how they feel about each square.
            CueSheet = "voice_" + board["piece"].ToLowerInvariant(),
            CueChecker1 = "talk_pleased_1",
            CueChecker2 = "talk_laugh_1",
            CueFight = "talk_surprise_1",
            CueNCard = "emote_2",
            CueSPCard = "emote_5",
            CueChange = "emote_3",
            CueToken1 = "talk_smile_1",
            CueToken2 = "talk_normal_1",
            CueToken3 = "emote_1",
            CueToken4 = "talk_think_1",
        });

        private void Items()
        {
            Text($"SEASON_EVENT_DECK_NAME_{board.Id}", board.Name);
            Text($"SEASON_EVENT_PLAYER_NAME_{board.Id}", board["piece"]);
            var hours = (rows.Of<SeasonEventDiceRecord>().FirstOrDefault(dice => dice.Id == Dice)?.DiceRecoveryMinutes ?? 0) / 60.0;
            Item(Die, board["die"], $"While its game runs, a new one comes every {(hours == 1 ? "hour" : $"{hours:0.#} hours")}.", MostDice);
            Item(Token, board["token"], $"For the exchange of a dice game: {board.Name}.", MostTokens);
        }

        private void Item(long id, string name, string tells, int most)
        {
            Text($"ITEM_DESC_{id}", tells);
            Add(new ItemRecord
            {
                Id = id,
                Type = (int)ItemType.Item,
                NameId = Text($"ITEM_{id}_NAMEID", name),
                Rarity = 2,
                MaxPossession = most,
                StartDate = Place.Always,
                EndDate = Place.Forever,
            });
        }

        private void Deck(DeckRecord deck)
        {
            var own = cards[deck.GroupId].ToArray();
            if (own.Length != BoardBlock.Cards)
                rows.Wrong(new Place(board.File, board.LineOf("deck")), $"a board gives {BoardBlock.Cards} cards; this deck has {own.Length}");
            for (var i = 0; i < own.Length; i++)
                Add(new SeasonEventDeckRecord
                {
                    Id = board.Id * 100 + i + 1,
                    SeasonEventId = board.Id,
                    Index = i + 1,
                    UnitId = own[i].UnitId,
                    TriggerId = own[i].TriggerId,
                    SquareType = (long)(i < own.Length - BoardBlock.SpecialCards ? SquareType.NormalCard : SquareType.SpecialCard),
                });
        }

        private void Squares()
        {
            foreach (var square in board.Squares)
                Add(new SeasonEventMapGroupRecord
                {
                    Id = board.Id * 100 + square.Id,
                    SeasonEventId = board.Id,
                    SquareId = square.Id,
                    SquareType = (int)square.Kind,
                    Obj = [square.Kind == SquareType.Checker ? Token : square.Steps, square.Tokens],
                    FloorType = (int)square.Kind,
                    TokenVoiceType = square.Id % 4 + 1,
                });
        }

        private void Wheel()
        {
            var (plain, lit) = (board.Id * 10 + 1, board.Id * 10 + 2);
            Add(new SeasonEventRouletteRecord { Id = board.Id, RouletteId = plain, FeverRouletteId = lit, ItemId = Gem, Count = GemsOfWheel });
            // Both wheels name their places alike: the lit one uses the other's names.
            foreach (var (group, rates) in new[] { (plain, board.Wheel), (lit, board.FeverWheel) })
                for (var i = 0; i < rates.Length; i++)
                    Add(new SeasonEventRouletteGroupRecord { Id = group * 100 + i + 1, RouletteGroupId = group, RouletteMapId = i + 1, Rate = rates[i] });
        }

        /// <summary>On the way the player can meet everybody who has a deck, except the boss. Those with a weaker mind are easy.</summary>
        private void Fights(CharacterRecord boss)
        {
            var all = decks.Values.OrderBy(deck => deck.Id)
                .Select(deck => (Deck: deck, Who: fighters.Values.FirstOrDefault(who => deck.FighterNameId == $"CHARACTER_{who.Id}_NAMEID")))
                .Where(deck => deck.Who != null).ToArray();
            var (forFight, forBoss) = (board.Id * 10 + 1, board.Id * 10 + 2);
            var number = 0;
            foreach (var (deck, who) in all.Where(deck => deck.Who != boss))
                Add(new SeasonEventFightRecord
                {
                    Id = board.Id * 100 + ++number,
                    SeasonEventId = board.Id,
                    CharacterId = who!.Id,
                    DeckId = deck.Id,
                    PrizeGroupId = forFight,
                    FightLevel = deck.AIAssetName != 0 ? 1 : 2 + number % 2,
                });
            if (all.LastOrDefault(deck => deck.Who == boss).Deck is not { } own)
                rows.Wrong(new Place(board.File, board.LineOf("boss")), $"{board["boss"]} has no deck to fight with");
            else
                Add(new SeasonEventBossRecord
                {
                    Id = board.Id,
                    SeasonEventId = board.Id,
                    CharacterId = boss.Id,
                    DeckId = own.Id,
                    PrizeGroupId = forBoss,
                    FightLevel = 4,
                });
            Add(new SeasonEventPrizeRecord { Id = forFight, PrizeGroupId = forFight, ItemId = Token, Count = FightTokens });
            Add(new SeasonEventPrizeRecord { Id = forBoss, PrizeGroupId = forBoss, ItemId = Token, Count = BossTokens });
            Add(new SeasonEventPrizeRecord { Id = forBoss + 2, PrizeGroupId = forBoss, ItemId = Gem, Count = BossGems });
        }

        private void Stories()
        {
            foreach (var (i, (condition, cards)) in board.Stories.Index())
            {
                var (item, count) = condition == BoardBlock.Boss ? (0, 0) : (Gem, StoryGems);
                Add(new SeasonEventStoryRecord
                {
                    Id = board.Id * 100 + i + 1,
                    StoryGroupId = board.Id,
                    ReleaseCondition = condition,
                    SubCondition = cards,
                    ItemId = item,
                    Count = count,
                });
            }
        }

        /// <summary>Offers whose dates follow the event's.</summary>
        private void Offers(DateTime start)
        {
            Add(new CategoryIconRecord
            {
                Id = (int)board.Id,
                CategoryId = board.Id,
                TransitionType = 1,
                TransitionScenes01 = "MenuScene",
                TransitionScenes02 = "SeasonEvent",
                Params01 = $"{board.Id}",
            });
            for (var i = 0; i < board.Prizes.Count; i++)
            {
                var (prize, id) = (board.Prizes[i], (int)board.Id * 100 + i + 1);
                var place = new Place(board.File, prize.Line);
                rows.Add(new PrizeGroupRecord { Id = id, PrizeGroupId = id, PrizeItemId = prize.Item, PrizeCount = prize.Count }, place);
                rows.Add(new PrizeExchangeRecord
                {
                    Id = id,
                    PrizeGroupId = id,
                    StockCount = prize.Stock,
                    RequiredItemId = Token,
                    RequiredCount = prize.Price,
                    StartDate = CellReader.Date(start),
                    EndDate = CellReader.Date(start.AddDays(7 * Weeks)),
                    // Dice are what players come for; next is what can be had only once.
                    PickUpFlag = prize.Item == Die ? 2 : prize.Stock == 1 ? 1 : 0,
                    CategoryId = board.Id,
                }, place);
            }
        }

        private void Add(object row) => rows.Add(row, _place);

        private string Text(string key, string said)
        {
            rows.Add(new TextRecord { Id = key, ja = said }, _place);
            return key;
        }
    }
}
