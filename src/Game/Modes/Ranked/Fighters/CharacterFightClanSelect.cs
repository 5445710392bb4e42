namespace Client.Scenes.Menus;

/// <summary>How well the player knows a fighter.</summary>
/// <param name="Points">The points towards the next level.</param>
public readonly record struct Bonds(int Level, int Points);

/// <summary>A fighter in a window of the house, and how well the player knows them. Each clan has one.</summary>
public sealed class CharacterFightClanSelectRecord(
    long clanId, Sprite? characterSprite, ClanHelper.ClanState clanState, int bondsLevel, int bondsPoint, float bondsExpGauge, bool openLock, FightType type)
    : ClanSelectRecord(clanId, characterSprite, clanState, openLock, type)
{
    public int BondsLevel { get; } = bondsLevel;
    public int BondsPoint { get; } = bondsPoint;
    public Bonds Bonds => new(BondsLevel, BondsPoint);
    /// <summary>The gauge, from 0 to 1.</summary>
    public float BondsExpGauge { get; } = bondsExpGauge;
}

/// <summary>A page of up to eight windows.</summary>
public sealed class CharacterFightClanSelectPageRecord : ClanSelectPageRecord
{
    public CharacterFightClanSelectPageRecord(CharacterFightClanSelectRecord[] records) : base([.. records])
    {
        ClanSelectRecords = records;
        PrefabKey = nameof(CharacterFightClanSelectPageEntity);
    }

    public new CharacterFightClanSelectRecord[] ClanSelectRecords { get; private set; }

    public override void Dispose()
    {
        base.Dispose();
        ClanSelectRecords = [];
    }
}

public sealed class CharacterFightClanSelectEntity : ClanSelectEntity;

public sealed class CharacterFightClanSelectPageEntity : ClanSelectPageEntity
{
    [SceneCall] private void OnClickedEmptyWindow(string who) => Object.All<LayerHomeFighterList>(Reach.Above).FirstOrDefault()?.TellOfWindow(who);
}
