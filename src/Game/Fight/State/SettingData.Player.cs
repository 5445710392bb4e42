namespace Client.Scenes.Fight;

public sealed partial class SettingData
{
    /// <summary>One side's setup. It also travels through the lobbies of online fights.</summary>
    public sealed partial class Player : IFormed
    {
        private const long DefaultBgId = 600100001;

        /// <summary>Seeds the opponent's generator.</summary>
        public uint RandSeed;
        public string SessionId = "", UserName = "";
        public long UserId;
        public int Rank;
        public string Comment = "";
        public long HonourId, EmblemId;
        public bool IsCpu = true;
        public long DeckId;
        /// <summary>The user's own name for it, or the id of a text.</summary>
        public string DeckName = "";
        public DeckItem[] DeckItems = [];
        public bool IsUserDeck;
        public int PowerAdjustment;
        public bool ShouldShuffle = true, ShouldShowHand;
        /// <summary>The damage that loses the fight, the damage at the start, and how much of that is already spent.</summary>
        public int MaxDamage = FightRules.Lights, InitialDamage, InitialUsedCb;
        public long ClanId, BgId = DefaultBgId, SleeveId = 610100001, SkinId = 620010101, FriendId;
        /// <summary>Confirmed in a lobby.</summary>
        public bool Decided;

        /// <summary>Of sixteen bits: the first player is drawn from both seeds in one number.</summary>
        public static uint NewSeed() => (uint)Chance.Decide.Int(0, 1 << 16);

        /// <summary>As players read it.</summary>
        public string DeckTitle => IsUserDeck ? DeckName : GameData.GetLocalizedText(DeckName);

        public void Fields(IForm f)
        {
            f.UInt("RandSeed", ref RandSeed);
            f.Text("SessionId", ref SessionId);
            f.Text("UserName", ref UserName);
            f.Long("UserId", ref UserId);
            f.Int("Rank", ref Rank);
            f.Text("Comment", ref Comment);
            f.Long("HonourId", ref HonourId);
            f.Long("EmblemId", ref EmblemId);
            f.Bool("IsCpu", ref IsCpu);
            f.Long("DeckId", ref DeckId);
            f.Text("DeckName", ref DeckName);
            if (f.Has("DeckItems")) f.Records("DeckItems", ref DeckItems);
            f.Bool("IsUserDeck", ref IsUserDeck);
            f.Int("PowerAdjustment", ref PowerAdjustment);
            f.Bool("ShouldShuffle", ref ShouldShuffle);
            f.Bool("ShouldShowHand", ref ShouldShowHand);
            if (f.Has("MaxDamage")) f.Int("MaxDamage", ref MaxDamage);
            if (f.Has("InitialDamage")) f.Int("InitialDamage", ref InitialDamage);
            if (f.Has("InitialUsedCb")) f.Int("InitialUsedCb", ref InitialUsedCb);
            f.Long("ClanId", ref ClanId);
            if (f.Has("BgId")) f.Long("BgId", ref BgId);
            else BgId = DefaultBgId;
            f.Long("SleeveId", ref SleeveId);
            f.Long("SkinId", ref SkinId);
            f.Long("FriendId", ref FriendId);
            f.Bool("Decided", ref Decided);
        }
    }
}
