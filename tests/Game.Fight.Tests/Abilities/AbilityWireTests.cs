using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>An ability in the middle of its invocation, as saved and as sent to the other client.</summary>
public class AbilityWireTests
{
    [Fact]
    public void An_ability_travels_with_its_choices_and_events()
    {
        var stage = LabFight.Begin();
        LabContent.Load();
        var fight = Fixture.Read(stage, "P1 S=3@ | P2 S=3", like => LabAbilities.Card(like, "auto field: when EndOfTurn; cost SoulBlast 1; do None -> Draw own 1; do OneSelf -> AddPower Turn 1000")).Fight;
        var unit = fight.P1.SpearheadUnit!;
        var ability = new AbilityContext(unit, unit.AbilityIds[0], granterId: 4) { RefValue = 6, RefUniqueIds = [7], ShouldRemove = true };
        ability.SetNumber(5);
        ability.OnAnyChoose();
        ability.SetCanCancel(false);
        ability.OnCostTargetSelect(new IssuerOfCommandData { UniqueIds = [8], UnitIds = [9], TriggerIds = [10], CircleIds = [CircleId.R5], Option = 11 });
        ability.OnResolveEffect();
        ability.OnResolveEffect();
        ability.AddInduction(new InductionEndOfTurn { IsUsed = true });

        var bytes = Write(ability);
        Assert.Equal($"CE{ability.Id:X8}" + "020405" + "0100" + "060107" + "0001" + "0001" + "01CD0432" + "01080109010A01060B" + "0265" + "00000000FF" + "CD07E5" + "00000000FF" + "010501", Convert.ToHexString(bytes));

        var read = new AbilityContext();
        ByteReader.Read(bytes, 0, read.Fields);
        Assert.Equal(bytes, Write(read));
        Assert.Equal(ability, read);
    }

    [Theory]
    [InlineData("13 00")]           // no event has this id
    [InlineData("09 00 06 63 04")]  // announces 99 units, but there is only one
    public void Damaged_events_fail_the_read(string hex)
    {
        var offset = 0;
        Assert.ThrowsAny<Exception>(() => TriggeredContext.ToInduction(Convert.FromHexString(hex.Replace(" ", "")), ref offset));
    }

    private static byte[] Write(AbilityContext ability)
    {
        var bytes = new byte[16];
        var length = ByteWriter.Write(ref bytes, 0, ability.Fields);
        return bytes[..length];
    }
}
