using Client.Scenes.Fight;
using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>A fight of an event, as its list and its detail show it. Each event knows its own.</summary>
/// <param name="fightType">As the server knows it.</param>
/// <param name="id">Its row.</param>
/// <param name="characterId">Who plays.</param>
/// <param name="parcel">For the list of decks, which starts it.</param>
public abstract class EventFightData(FightType fightType, long id, long characterId, DeckSelectParcel parcel)
{
    public FightType FightType { get; } = fightType;
    public long Id { get; } = id;
    public long CharacterId { get; } = characterId;
    public DeckSelectParcel Parcel { get; } = parcel;

    /// <summary>What it's called.</summary>
    public abstract string FightLevel { get; }
    /// <summary>From 1; chooses the picture.</summary>
    public abstract int Difficulty { get; }
    public abstract long[] MissionId { get; }
    /// <summary>Which of its missions are met.</summary>
    public abstract bool[] IsAchievementList { get; }
    public bool IsAllAchievement => IsAchievementList.All(star => star);
    /// <summary>Each thing once.</summary>
    public abstract (long Id, int Count)[] Dropitems { get; }
    public abstract long ChallengeItemId { get; }
    public abstract int ChallengeItemConsumption { get; }

    /// <summary>Not the event's own fighter.</summary>
    public virtual bool IsOpponentShown => false;
    public virtual bool IsLock => false;
    public virtual string UnlockCondition => "";
    /// <summary>What is unusual about it.</summary>
    public virtual string Rules => "";
    /// <summary>Fights left today; null: as many as there are tickets for.</summary>
    public virtual int? FightsLeft => null;
    /// <summary>Why it can't be fought quickly yet; null: it can.</summary>
    public virtual string? QuickFightLockCondition => null;

    public virtual SettingData SettingQuickFight_(string sessionId) => QuickFightSettings.Of(FightType, sessionId, MissionId, CharacterId);
}
