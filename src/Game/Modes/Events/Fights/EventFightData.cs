using Client.Scenes.Fight;
using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>A fight of an event, as its list and its detail show it. Each event derives a class of its own.</summary>
/// <param name="fightType">Its kind, as the server knows it.</param>
/// <param name="id">Its row.</param>
/// <param name="characterId">The opponent.</param>
/// <param name="parcel">For the list of decks, which starts the fight.</param>
public abstract class EventFightData(FightType fightType, long id, long characterId, DeckSelectParcel parcel)
{
    public FightType FightType { get; } = fightType;
    public long Id { get; } = id;
    public long CharacterId { get; } = characterId;
    public DeckSelectParcel Parcel { get; } = parcel;

    /// <summary>What the fight is called.</summary>
    public abstract string FightLevel { get; }
    /// <summary>How hard the fight is, from 1. The picture depends on it.</summary>
    public abstract int Difficulty { get; }
    public abstract long[] MissionId { get; }
    /// <summary>Which of its missions are completed.</summary>
    public abstract bool[] IsAchievementList { get; }
    public bool IsAllAchievement => IsAchievementList.All(star => star);
    /// <summary>What a win may bring, each item once.</summary>
    public abstract (long Id, int Count)[] Dropitems { get; }
    public abstract long ChallengeItemId { get; }
    public abstract int ChallengeItemConsumption { get; }

    /// <summary>The opponent is shown if it isn't always the event's own fighter.</summary>
    public virtual bool IsOpponentShown => false;
    public virtual bool IsLock => false;
    public virtual string UnlockCondition => "";
    /// <summary>What is unusual about the fight.</summary>
    public virtual string Rules => "";
    /// <summary>How many fights are left today; null: as many as there are tickets for.</summary>
    public virtual int? FightsLeft => null;
    /// <summary>Why the fight can't be settled quickly yet; null: it can.</summary>
    public virtual string? QuickFightLockCondition => null;

    public virtual SettingData SettingQuickFight_(string sessionId) => QuickFightSettings.Of(FightType, sessionId, MissionId, CharacterId);
}
