namespace Client.Scenes.Fight;

public sealed partial class SettingData
{
    public sealed partial class Player
    {
        /// <summary>The record as it travels through lobbies.</summary>
        public byte[] ToBytes()
        {
            var form = new ByteWriter();
            Fields(form);
            return form.Buffer[..form.Offset];
        }

        public static Player FromBytes(byte[] bytes)
        {
            var player = new Player();
            player.Fields(new ByteReader(bytes));
            return player;
        }

        /// <summary>Bytes that can't be read fail and change nothing.</summary>
        public void ReadBytes(byte[] bytes) => CopyFrom(FromBytes(bytes));

        /// <summary>Shares the deck.</summary>
        public void CopyFrom(Player other)
        {
            (RandSeed, SessionId, UserName, UserId, Rank, Comment) = (other.RandSeed, other.SessionId, other.UserName, other.UserId, other.Rank, other.Comment);
            (HonourId, EmblemId, IsCpu, DeckId, DeckName) = (other.HonourId, other.EmblemId, other.IsCpu, other.DeckId, other.DeckName);
            (DeckItems, IsUserDeck, PowerAdjustment, ShouldShuffle) = (other.DeckItems, other.IsUserDeck, other.PowerAdjustment, other.ShouldShuffle);
            (ShouldShowHand, MaxDamage, InitialDamage, InitialUsedCb) = (other.ShouldShowHand, other.MaxDamage, other.InitialDamage, other.InitialUsedCb);
            (ClanId, BgId, SleeveId, SkinId, FriendId, Decided) = (other.ClanId, other.BgId, other.SleeveId, other.SkinId, other.FriendId, other.Decided);
        }

        /// <summary>The same deck with the same looks.</summary>
        public bool CompareDeck(Player other) =>
            (DeckId, SkinId, SleeveId, BgId) == (other.DeckId, other.SkinId, other.SleeveId, other.BgId) && DeckItems.AsSpan().SequenceEqual(other.DeckItems);
    }
}
