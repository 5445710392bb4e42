using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

public class DebugCommandTests
{
    /// <summary>Ids of the first side: lead 2, wings 4 and 6, hand from 8, damage 14 and 16, soul from 18, drop 24, library from 26.</summary>
    private const string Position = "P1 S=3 R1=2 R2=1* hand=1,2,0 dmg=1,1/ soul=1,1,1 drop=1 lib=1,1,1,1,1,1,1,1 | P2 S=3 R1=1 R4=1 R5=1";

    /// <summary>The button's side, the requested number, and the resulting command. All of these can be executed.</summary>
    [Theory]
    [InlineData(0, "Draw", 20, "Draw 0 8 None 0 False")]
    [InlineData(0, "Discard", 1, "Drop [8,10,12] 0 False None")]
    [InlineData(0, "HandReturn", 1, "Return [8,10,12] False False 0")]
    [InlineData(0, "DropReturn", 1, "Return [24] False False 0")]
    [InlineData(1, "DropReturn", 1, "")]
    [InlineData(0, "ShuffleLibrary", 1, "ShuffleLibrary 0 4")]
    [InlineData(0, "DeckTopRide", 1, "SuperiorRide 26 False")]
    [InlineData(0, "HandsCall", 1, "SuperiorCall 0 [] [] [8,10,12] [R3,R4,R5] 2 False False")]
    [InlineData(0, "SoulCharge", 2, "SoulCharge [26,28] 2")]
    [InlineData(0, "SoulBlast", 2, "SoulBlast [18,20] 2")]
    [InlineData(0, "SoulBounce", 1, "Bounce [18,20,22] 2")]
    [InlineData(0, "CounterCharge", 5, "CounterCorB [16] Charge 2")]
    [InlineData(0, "CounterBlast", 5, "CounterCorB [14] Blast 2")]
    [InlineData(0, "MegaCharge", 1, "CounterCorB [16] Charge 2; SoulCharge [26,28,30] 2; SendToDamage [32,34] True False 0")]
    [InlineData(0, "GiveDamage", 2, "GiveDamageToUnit 2 2")]
    [InlineData(0, "GiveDamage", 0, "")]
    [InlineData(0, "PutDamage", 9, "SendToDamage [26,28,30,32] False False 2")]
    [InlineData(0, "Heal", 1, "Heal [16] Ability")]
    [InlineData(0, "AddPowerTurn", 3, "AddPower [2,4,6] Turn 15000 NormalAbility 2")]
    [InlineData(0, "AddCriticalTurn", 2, "AddCritical [2,4,6] 2 Turn False 0")]
    [InlineData(0, "DecDriveTurn", 5, "DecreaseDrive 2 Turn 2")]
    [InlineData(0, "Stand", 1, "Stand [6] None 0")]
    [InlineData(0, "Rest", 1, "Rest [2,4] 2 None")]
    [InlineData(0, "Paralyze", 1, "Paralyze [2,4,6] 2")]
    [InlineData(0, "Move", 1, "Move 4; Move 6")]
    [InlineData(1, "Move", 1, "Swap 5 7; Move 9")]
    [InlineData(0, "RgBounce", 1, "Bounce [4,6] 2")]
    [InlineData(0, "Retire", 1, "Retire [4,6] 2 Effect")]
    [InlineData(0, "Win", 1, "Judgement 1 Default")]
    [InlineData(1, "Lose", 1, "Judgement -1 Default")]
    [InlineData(0, "nothing", 1, "")]
    public void A_button_of_the_workbench_orders_commands(int side, string name, int count, string commands)
    {
        var lab = Fixture.Read(LabFight.Begin(), Position);
        var player = lab.Fight.Players[side];
        var made = DebugCommands.Make(name, player, player.SpearheadUnit!, count);
        Assert.Equal(commands, string.Join("; ", made.Select(CommandText.Describe)));
        foreach (var command in made) lab.Run(command);
    }
}
