namespace Client.Scenes.Fight.AI;

/// <summary>Which units are where.</summary>
public sealed partial class AIContext
{
    private const int Oppo = 100;

    private static readonly Dictionary<UnitPlace, List<CircleId>> Circles = new()
    {
        [UnitPlace.MyCircles] = [CircleId.S, CircleId.R1, CircleId.R2, CircleId.R3, CircleId.R4, CircleId.R5],
        [UnitPlace.MySHCircle] = [CircleId.S],
        [UnitPlace.MyRGCircles] = [CircleId.R1, CircleId.R2, CircleId.R3, CircleId.R4, CircleId.R5],
        [UnitPlace.MyCenterCircles] = [CircleId.S, CircleId.R3],
        [UnitPlace.MyLeftCircles] = [CircleId.R1, CircleId.R4],
        [UnitPlace.MyRightCircles] = [CircleId.R2, CircleId.R5],
        [UnitPlace.MyFrontCircles] = [CircleId.S, CircleId.R1, CircleId.R2],
        [UnitPlace.MyRearCircles] = [CircleId.R3, CircleId.R4, CircleId.R5],
        [UnitPlace.MyLeftFrontCircle] = [CircleId.R1],
        [UnitPlace.MyRightFrontCircle] = [CircleId.R2],
        [UnitPlace.MyCenterRearCircle] = [CircleId.R3],
        [UnitPlace.MyLeftRearCircle] = [CircleId.R4],
        [UnitPlace.MyRightRearCircle] = [CircleId.R5],
        [UnitPlace.MySidesCircles] = [CircleId.R1, CircleId.R2, CircleId.R4, CircleId.R5],
    };

    /// <summary>A new list, with null for each empty circle.</summary>
    public List<UnitContext?> GetUnitsForPlace(UnitPlace place) => GetUnitsForPlace(place, OriginalFightContext);

    public List<UnitContext?> GetUnitsForPlace(UnitPlace place, AIFightContext fight)
    {
        if (place == UnitPlace.AbilityOwner) return AbilityContext == null ? [] : [AbilityContext.Owner];
        if (place == UnitPlace.AbilityTargetUnits) return [.. TargetContext?.TargetUnits ?? []];
        var player = (int)place >= Oppo ? fight.OppoContext : fight.MyContext;
        var mine = (UnitPlace)((int)place % Oppo);
        return Circles.TryGetValue(mine, out var circles) ? circles.ConvertAll(player.GetFieldUnitAt) : mine switch
        {
            UnitPlace.MyHand => [.. player.HandUnits],
            UnitPlace.MyDrop => [.. player.DropUnits],
            UnitPlace.MyDamage => [.. player.DamagedUnits],
            UnitPlace.MyBind => [.. player.BindUnits],
            UnitPlace.MySoul => [.. player.SoulUnits],
            UnitPlace.MyLibrary => [.. player.LibraryUnits],
            _ => [],
        };
    }

    public UnitContext? GetMyUnitForCircle(CircleId circle) => MyContext.GetFieldUnitAt(circle);
}
