using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Fight;

public sealed partial class SettingData
{
    /// <summary>Who plays, and with which deck. What a deck doesn't define stays as it was.</summary>
    public sealed partial class Player
    {
        /// <summary>A prepared deck. An unknown one changes nothing.</summary>
        public void Setup(long deckId, bool overrideUserName)
        {
            if (GameData.DeckTable?[deckId] is not { } deck) return;
            if (overrideUserName) UserName = GameData.GetLocalizedText(deck.FighterNameId);
            (Rank, Comment, HonourId) = (0, GameData.GetLocalizedText(deck.CommentId), deck.TitleId);
            SetDeck(deck.Id, deck.NameId, Cards(deck.GroupId), isUserDeck: false);
            SetLooks(deck.ClanId, deck.MatId, deck.SleeveId, deck.SkinId);
        }

        /// <summary>One of the user's own decks: its first lead unit comes first.</summary>
        public void Setup(gv.UserDeck deck)
        {
            SetUser();
            SetDeck(deck.DeckId, deck.DeckName, [new(deck.FsCardId, 0), .. deck.CardId.Zip(deck.Trigger, (id, trigger) => new DeckItem(id, (byte)trigger))], isUserDeck: true);
            SetLooks(deck.ClanId, deck.FightBGId, deck.SleeveId, deck.FightSkinId);
        }

        /// <summary>The cards that the user has collected on an event's board.</summary>
        public void Setup(SeasonEventRecord season)
        {
            SetUser();
            UserName = GameData.SeasonEventIdToPlayerName(season.Id);
            var cards = GameData.SeasonEventDeckTable?.Records.Where(card => card.SeasonEventId == season.Id).OrderBy(card => card.Index);
            SetDeck(season.Id, GameData.SeasonEventIdToDeckName(season.Id), cards?.Select(card => new DeckItem(card.UnitId, card.TriggerId)).ToArray() ?? [], isUserDeck: true);
            SetLooks(season.ClanId, season.MatId, season.SleeveId, season.FightSkinId);
        }

        /// <summary>A computer that stands in for a ranked opponent and looks like one.</summary>
        public void SetupRankFightCpu(CpuRankDataRecord rank)
        {
            if (GameData.DeckRankFightCpuTable?[rank.DeckId] is not { } deck) return;
            var names = GameData.CpuRankNameGroupTable?.Records.Where(name => name.GroupId == rank.CpuRankNameGroupId).ToArray() ?? [];
            RandSeed = NewSeed();
            UserName = GameData.GetLocalizedText(names.Length > 0 ? names[Chance.Decide.Int(0, names.Length)].CpuName : deck.UserName);
            (UserId, Rank, Comment, HonourId, EmblemId) = (0, gv.Instance?.My?.Rank ?? 0, GameData.GetLocalizedText(deck.Comment), deck.Title, deck.Emblem);
            (IsCpu, ShouldShuffle, ShouldShowHand) = (true, true, false);
            SetDeck(deck.Id, deck.NameId, Cards(deck.GroupId), isUserDeck: false);
            SetLooks(deck.ClanId, deck.MatId, deck.SleeveId, deck.SkinId);
        }

        /// <summary>The sleeve on the backs of the cards: the player's own, or else that of the Fold.</summary>
        public long ShownSleeveId => SleeveId != 0 ? SleeveId : GameData.ClanDataTable?[ClanId]?.SleeveId ?? 0;

        private void SetUser()
        {
            if (gv.Instance?.My is { } my)
                (UserName, UserId, Rank, Comment, HonourId, EmblemId, FriendId) = (my.Name, my.Id, my.Rank, my.Comment, my.Title, my.Emblem, my.FriendId);
            IsCpu = false;
        }

        private void SetDeck(long id, string name, DeckItem[] items, bool isUserDeck) =>
            (DeckId, DeckName, DeckItems, IsUserDeck, Decided) = (id, name, items, isUserDeck, false);
        private void SetLooks(long clanId, long bgId, long sleeveId, long skinId) => (ClanId, BgId, SleeveId, SkinId) = (clanId, bgId, sleeveId, skinId);

        private static DeckItem[] Cards(long groupId) =>
            GameData.DeckItemTable?.Records.Where(card => card.GroupId == groupId).OrderBy(card => card.Id).Select(card => new DeckItem(card.UnitId, card.TriggerId)).ToArray() ?? [];
    }
}
