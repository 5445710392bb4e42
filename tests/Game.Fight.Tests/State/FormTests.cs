using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>A fight is converted to every format and comes back unchanged.</summary>
public class FormTests
{
    private readonly Stage _stage = LabFight.Begin();
    private readonly FightContext _fight;

    public FormTests()
    {
        _fight = Fixture.Read(_stage, "phase=battle turn=3 P1 S=3* R1=2 R4=1 hand=0,2x soul=0,1 dmg=1,1h/ drop=2,3 lib=3c,1,2 | P2 S=2 R5=1* hand=1 bind=1/ dmg=2").Fight;
        var lead = _fight.P1.SpearheadUnit!;
        lead.AddFluctuationPowerAt(Expiration.Turn, 5000);
        lead.AddAbility(new(1020, Expiration.Turn, 9));
        _fight.P1.CollectedData.OnAttack(lead, null);
        _fight.P1.CollectedData.IncAbilityCounter(lead.Id);
        _fight.P1.RequestMulligan(new(0, [4], [6], [8, 10]));
        _fight.P1.Random(0, 40);
        _fight.AttackContext.SetOffenceUnit(lead);
        _fight.SetJudgement(-1, JudgeReason.LibraryOut);
    }

    [Theory]
    [InlineData(SaveDataFormat.Binary)]
    [InlineData(SaveDataFormat.Json)]
    [InlineData(SaveDataFormat.Encrypted)]
    public void A_fight_survives_its_file(SaveDataFormat format)
    {
        FightUtil.SaveContext(_fight, format);
        var other = FightWiring.New().Context;
        Assert.True(FightUtil.LoadContext(other, format));
        Assert.Equal(Fingerprint.Text(_fight), Fingerprint.Text(other));
        Assert.Equal(Bytes(_fight), Bytes(other));
        Assert.Equal(_fight.P1.Random(0, 1000), other.P1.Random(0, 1000));
    }

    [Fact]
    public void The_other_client_reads_it_from_its_own_side()
    {
        var other = FightWiring.New().Context;
        var (own, bytes) = (other.P1, Bytes(_fight));
        Assert.Equal(bytes.Length, other.Deserialize(bytes, 0, swap: true));
        Assert.Equal(Fingerprint.Text(_fight), Fingerprint.Text(other));
        Assert.Equal((2, 1, 1), (other.P1.UserId, other.InitiativeIndex, other.PreemptiveIndex));
        Assert.Same(own, other.P1);
        Assert.Same(other.P1.CollectedData, other.CollectedData);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_fight_is_saved_together_with_its_setup(bool swap)
    {
        var (model, other) = (_fight.P1.Model!, FightWiring.New());
        var bytes = new byte[16];
        var length = model.Serialize(ref bytes, 0, saveSettings: true);
        Assert.Equal(length, other.Deserialize(bytes, 0, swap));
        Assert.Equal(Fingerprint.Text(_fight), Fingerprint.Text(other.Context));
        Assert.Equal(other.Context.P1.UserId, other.Context.P1.Settings!.UserId);
        Assert.Equal(-1, other.Deserialize(bytes, 1, swap));

        ModelFight.ClearSettingData();
        other.FromJson(model.ToJson());
        Assert.Equal((1, "P1"), (ModelFight.GetSettingData()!.P1!.UserId, other.Context.P1.Settings.UserName));
    }

    [Fact]
    public void A_cancelled_ability_puts_the_fight_back()
    {
        var (abilities, before, side) = (_fight.AbilityManager!, Fingerprint.Text(_fight), _fight.P1);
        abilities.AddInduction([new InductionEndOfTurn()]);
        abilities.CreateSaveData(_fight);
        side.DropUnit(side.TakeUnitFromLibrary()!);
        _fight.AttackContext.Initialize();
        _fight.Deserialize(abilities.GetSaveData()!, 0, swap: false);
        Assert.Equal((before, 1, 3), (Fingerprint.Text(_fight), abilities.GetInductions().Length, _fight.AttackContext.GetOffenceUnit()!.Grade));
        Assert.Same(side, _fight.P1);
    }

    [Fact]
    public void A_side_is_copied_by_one_write_and_one_read()
    {
        var copy = new PlayerContext();
        var bytes = new byte[16];
        var length = _fight.P1.Serialize(ref bytes, 0);
        Assert.Equal(length, copy.Deserialize(bytes, 0));
        var again = new byte[16];
        copy.Serialize(ref again, 0);
        Assert.Equal(bytes, again);
        Assert.Null(copy.FieldUnits[1 + (int)CircleId.R1]);
    }

    /// <summary>Truncated at each byte, then with each byte changed: it is read completely or not at all.</summary>
    [Fact]
    public void Damaged_bytes_change_nothing()
    {
        var other = Fixture.Read(_stage, "P1 S=1 hand=3 | P2 S=2").Fight;
        foreach (var player in other.Players) player.RequestMulligan(new());
        var (good, before) = (Bytes(_fight), Bytes(other));
        for (var i = 0; i < good.Length; i++)
        {
            Assert.Equal(-1, other.Deserialize(good[..i], 0, swap: false));
            Assert.Equal(before, Bytes(other));
        }

        for (var i = 0; i < good.Length; i++)
        {
            byte[] changed = [.. good];
            changed[i] ^= 0xdd;
            if (other.Deserialize(changed, 0, swap: false) < 0) Assert.Equal(before, Bytes(other));
            else other.Deserialize(before, 0, swap: false);
        }
    }

    [Fact]
    public void Damaged_text_changes_nothing()
    {
        var other = Fixture.Read(_stage, "P1 S=1 hand=3 | P2 S=2").Fight;
        var before = Fingerprint.Text(other);
        var text = _fight.ToJson();
        foreach (var damaged in (string[])["", "[]", "{}", text[..^9], text.Replace("\"Hand\"", "\"Pocket\""), text.Replace("\"HandUnits\":[", "\"HandUnits\":[99,")])
            Assert.ThrowsAny<Exception>(() => other.FromJson(damaged));
        Assert.Equal(before, Fingerprint.Text(other));
    }

    [Fact]
    public void Old_fight_files_are_deleted_but_not_downloads()
    {
        var download = Path.Combine(GameData.FightSaveDataRoot, "abc");
        foreach (var format in Enum.GetValues<SaveDataFormat>().Where(format => format >= 0)) FightUtil.SaveContext(_fight, format);
        File.WriteAllText(download, "");
        var settings = new SettingData { FightId = 7, RoomName = "あ" };
        FightUtil.SaveSettings(settings, SaveDataFormat.Encrypted);
        Assert.Equal(["abc", GameData.FightSettingFileName], Directory.GetFiles(GameData.FightSaveDataRoot).Select(Path.GetFileName).Order(StringComparer.Ordinal));
        Assert.Equal(settings.ToJson(), FightUtil.LoadSettings(SaveDataFormat.Encrypted)!.ToJson());
        FightUtil.DeleteFightDataFiles();
        Assert.Null(FightUtil.LoadSettings(SaveDataFormat.Encrypted));
    }

    [Fact]
    public void A_file_shows_which_part_of_a_fight_it_holds()
    {
        FightUtil.SaveSettings(new(), SaveDataFormat.Binary);
        FightUtil.SaveContext(_fight, SaveDataFormat.Binary);
        FightUtil.SaveContext(_fight, SaveDataFormat.Encrypted);
        var (settings, context) = (GameData.GetFightSettingDataPath(SaveDataFormat.Binary), GameData.GetFightContextDataPath(SaveDataFormat.Binary));
        Assert.Equal((true, false, false), (FightUtil.IsSettingDataFile(settings), FightUtil.IsContextDataFile(settings), FightUtil.IsSaveDataFile(settings)));
        Assert.Equal((false, true), (FightUtil.IsSettingDataFile(context), FightUtil.IsContextDataFile(context)));
        Assert.False(FightUtil.IsContextDataFile(GameData.GetFightContextDataPath(SaveDataFormat.Encrypted)));
        Assert.False(FightUtil.IsContextDataFile(context + ".gone"));
    }

    [Fact]
    public void A_setups_short_record_holds_the_fights_kind_and_players()
    {
        var settings = new SettingData { FightType = FightType.Rank, PreemptiveUserId = 1L << 40, FightId = 7, P1 = new() { UserName = "A" }, P2 = new() { UserName = "B", DeckItems = [new(7, 0)] } };
        var read = SettingData.FromBytes(settings.ToBytes());
        Assert.Equal((FightType.Rank, 1L << 40, 0L, "A", "B", 7), (read.FightType, read.PreemptiveUserId, read.FightId, read.P1!.UserName, read.P2!.UserName, read.P2.DeckItems[0].UnitId));
        Assert.Throws<InvalidDataException>(() => SettingData.FromBytes([0xc0]));
    }

    [Fact]
    public void Things_are_counted_by_two_keys()
    {
        var table = new IntTableInIntTable();
        foreach (var (key, value) in new[] { (1, 2), (1, 2), (1, 5), (3, 2) }) table.IncValue(key, value);
        Assert.Equal((2, 0, 0, 3, 1), (table.GetCount(1, 2), table.GetCount(3, 5), table.GetCount(9, 2), table.GetCountByValueKeyAndOver(1, 2), table.GetCountByValueKeyAndOver(1, 3)));
        foreach (var value in new[] { 4, 7, 5 }) table.TrySetMaxValue(9, 2, value);
        Assert.Equal(7, table.GetCount(9, 2));
    }

    [Fact]
    public void A_setup_written_by_hand_need_not_name_its_rules()
    {
        var settings = new SettingData { P1 = new() { MaxDamage = 4, BgId = 1, DeckItems = [new(7, 0)] } };
        settings.FromJson("""{"P1":{"UserName":"A"},"P2":{}}""");
        Assert.Equal(("A", 4, 600100001, 1, 6), (settings.P1.UserName, settings.P1.MaxDamage, settings.P1.BgId, settings.P1.DeckItems.Length, settings.P2!.MaxDamage));
    }

    [Fact]
    public void A_fight_that_cannot_be_saved_goes_on()
    {
        Directory.CreateDirectory(GameData.GetFightContextDataPath(SaveDataFormat.Encrypted));
        Assert.False(FightUtil.TrySaveContext(_fight, SaveDataFormat.Encrypted));
        Assert.Contains(_stage.Said, line => line.Contains("can't be saved"));
    }

    private static byte[] Bytes(FightContext fight)
    {
        var bytes = new byte[16];
        var length = fight.Serialize(ref bytes, 0);
        return bytes[..length];
    }
}
