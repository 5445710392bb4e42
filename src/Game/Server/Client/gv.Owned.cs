namespace Server.Common;

/// <summary>What players own, one record per thing. All kinds are stored alike; each has its own name for the id.</summary>
public sealed partial class gv
{
    /// <summary>Owned or not.</summary>
    public abstract class Owned
    {
        internal long Key;
    }

    /// <summary>Owned in quantities.</summary>
    public abstract class Counted : Owned
    {
        internal long Number;
    }

    public sealed class UserCard : Counted
    {
        public long CardId { get => Key; internal set => Key = value; }
        public int Count { get => (int)Number; internal set => Number = value; }
    }

    public sealed class UserItem : Counted
    {
        public long ItemId { get => Key; internal set => Key = value; }
        public int Count { get => (int)Number; internal set => Number = value; }
    }

    public sealed class UserMaterial : Counted
    {
        public long MaterialId { get => Key; internal set => Key = value; }
        public long Count { get => Number; internal set => Number = value; }
    }

    public sealed class UserPack : Counted
    {
        public long PackId { get => Key; internal set => Key = value; }
        public int Count { get => (int)Number; internal set => Number = value; }
    }

    public sealed class UserFurniture : Counted
    {
        public long FurnitureId { get => Key; internal set => Key = value; }
        public int Count { get => (int)Number; internal set => Number = value; }
    }

    public sealed class UserEmblem : Owned
    {
        public long EmblemId { get => Key; internal set => Key = value; }
    }

    public sealed class UserTitle : Owned
    {
        public long TitleId { get => Key; internal set => Key = value; }
    }

    public sealed class UserSleeve : Owned
    {
        public long SleeveId { get => Key; internal set => Key = value; }
    }

    public sealed class UserFightBG : Owned
    {
        public long FightBGId { get => Key; internal set => Key = value; }
    }

    public sealed class UserFightSkin : Owned
    {
        public long FightSkinId { get => Key; internal set => Key = value; }
    }

    public sealed class UserHomeSkin : Owned
    {
        public long HomeSkinId { get => Key; internal set => Key = value; }
    }

    public sealed class UserMyRoomCharacter : Owned
    {
        public long MyRoomCharacterId { get => Key; internal set => Key = value; }
    }
}
