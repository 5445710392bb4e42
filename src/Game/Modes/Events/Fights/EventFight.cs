using Client.Scenes.Fight;
using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>A fight of an event, as its list and its detail show it.</summary>
public sealed record EventFight(FightType Type, long Id, long CharacterId, long DeckId)
{
    public string Name { get; init; } = "";
    /// <summary>From 1; chooses the picture and the rules' text.</summary>
    public int Difficulty { get; init; } = 1;
    public long[] Missions { get; init; } = [];
    public bool[] Achieved { get; init; } = [];
    public (long Id, int Count)[] Drops { get; init; } = [];
    public long TicketId { get; init; }
    /// <summary>In tickets.</summary>
    public int Cost { get; init; }
    /// <summary>Empty: it's open.</summary>
    public string LockedBy { get; init; } = "";
    /// <summary>Fights left today; null: as many as there are tickets for.</summary>
    public int? Left { get; init; }
    public int MostQuickFights { get; init; } = MenuDefines.QuickFightMaxCount;
    /// <summary>Why it can't be fought quickly yet; null: it can.</summary>
    public string? NotQuickBecause { get; init; }
    /// <summary>For the list of decks, which starts it.</summary>
    public required DeckSelectParcel Parcel { get; init; }
    public int StoryLevel { get; init; }
    public int StoryPoint { get; init; }

    public bool IsOutOfFights => Left < 1;

    /// <summary>What the result screen needs to know of fights that nobody has seen.</summary>
    public SettingData QuickSettings(string session)
    {
        var settings = new SettingData
        {
            FightType = Type,
            IsSinglePlayer = true,
            IsQuickFight = true,
            Missions = [.. Missions.Select(id => new SettingData.Mission { Id = id })],
            Level = StoryLevel,
            Point = StoryPoint,
        };
        settings.P1!.SessionId = session;
        (settings.P2!.UserName, settings.P2.ClanId) = (GameData.CharacterIdToCharacterName(CharacterId), GameData.CharacterIdToClanId(CharacterId));
        return settings;
    }
}
