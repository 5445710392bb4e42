using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A card as menus see it: a print, the number of copies that this entry stands for, and their trigger.</summary>
public sealed class ModelCard
{
    private UnitRecord? _record;

    public ModelCard(long id, long trigger, int count, bool forcePossess, bool manualPossess) => Setup(id, trigger, count, forcePossess, manualPossess);
    public ModelCard(UnitRecord record, long trigger = 0, int count = 1, bool forcePossess = false) => Setup(record, trigger, count, forcePossess, true);
    public ModelCard(ModelCard source, bool forcePossess, bool manualPossess) => Setup(source.Id, source.Trigger, source.Count, forcePossess, manualPossess);

    public long Id { get; private set; }
    /// <summary>Null when the tables don't know the card.</summary>
    public UnitRecord? Record => _record ??= GameData.UnitTable?[Id];
    public byte Trigger { get; private set; }
    public int Count { get; private set; }
    /// <summary>The player has just obtained the card.</summary>
    public bool IsNew { get; private set; }
    /// <summary>Ownership is set by <see cref="ManualPossess"/>, not looked up.</summary>
    public bool ForcePossess { get; private set; }
    public bool ManualPossess { get; private set; }

    public string Name => Record == null ? "NONE" : GameData.UnitIdToUnitName(Id, false);
    public int Grade => Record?.Grade ?? 0;
    /// <summary>A lead unit to start with. A card that the tables don't know has no grade, so it isn't one.</summary>
    public bool IsFs => Record is { Grade: 0 };
    public int Rarity => Record?.Rarity ?? 0;
    public int Power => Record?.Power ?? 0;
    public long ClanId => Record?.ClanId ?? 0;
    public bool IsSentinel => Record?.IsSentinel ?? false;
    public bool IsSp => Record?.IsSp ?? false;
    /// <summary>The card is listed even if the player doesn't own it.</summary>
    public bool IsShowList => Record?.IsShowList ?? true;
    /// <summary>There is a recipe for the card; cards of every Fold have none.</summary>
    public bool IsCraftable => !IsFs && IsShowList && ClanId != DeckRules.AnyClan;
    public byte[] RaceIds => Record?.RaceIds ?? new byte[2];
    public long[] AbilityIds => Record?.AbilityIds ?? new long[5];
    public DateTime StartDate => Periods.Date(Record?.StartDate ?? "") ?? DateTime.MinValue;
    public IEnumerable<string> Races => RaceIds.Select(id => GameData.RaceIdToRaceName(id));
    public string Phonetic => GameData.UnitIdToPhonetic(Id);

    /// <summary>The name shared by all prints and illustrations of a card: a deck may hold four cards of one name.</summary>
    public long CardNameId => GameData.UnitIdToCardNameId(Id);
    public long AbilityGroupId => GameData.UnitIdToAbilityGroupId(Id);
    /// <summary>The illustration's number, from 1.</summary>
    public int IllustNumber => (int)(Id / 10 % 100);

    public bool HasTrigger => Trigger != 0;
    /// <summary>Copies that the player owns.</summary>
    public int PossessCount => ForcePossess ? ManualPossess ? 1 : 0 : gv.Instance?.UserCardList?.Find(card => card.CardId == Id)?.Count ?? 0;
    public bool Possess => PossessCount > 0;

    public void Setup(long id, long trigger, int count, bool forcePossess, bool manualPossess)
    {
        (Id, _record) = (id, null);
        (Trigger, Count, IsNew) = ((byte)trigger, count, false);
        (ForcePossess, ManualPossess) = (forcePossess, manualPossess);
    }

    public void Setup(UnitRecord record, long trigger, int count, bool forcePossess, bool manualPossess)
    {
        Setup(record.Id, trigger, count, forcePossess, manualPossess);
        _record = record;
    }

    public void SetRecord(UnitRecord record) => _record = record;
    public void SetTrigger(TriggerId trigger) => Trigger = (byte)trigger;
    public void SetTrigger(long trigger) => Trigger = (byte)trigger;
    // Without this overload a plain 0 would be ambiguous.
    public void SetTrigger(int trigger) => Trigger = (byte)trigger;
    public void SetCount(int count) => Count = count;
    public void Increment() => Count++;
    public void Decrement() => Count--;
    public void SetIsNew(bool isNew) => IsNew = isNew;

    /// <summary>Clears the card for everything that still holds it; only its id stays.</summary>
    public void Reset() => (_record, Trigger, Count) = (null, 0, 0);
}
