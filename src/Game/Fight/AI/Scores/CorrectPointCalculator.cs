namespace Client.Scenes.Fight.AI;

/// <summary>The thirty rules by which master data adds points to a card that suits the board. Several names mention the wrong side: trust the rule.</summary>
public static class CorrectPointCalculator
{
    private delegate int Rule(Place at, int point, int x, int y);

    /// <summary>A candidate on the circle that it would take.</summary>
    private readonly record struct Place(UnitContext Unit, CircleId Circle)
    {
        public PlayerContext Player => Unit.Player!;
        public PlayerContext Oppo => Player.Oppo!;
        public UnitContext? Lead => Player.SpearheadUnit;
        public UnitContext? Partner => Player.GetFieldUnitAt(FightUtil.SwapCircleId(Circle));
    }

    private static readonly Dictionary<CorrectionType, Rule> Rules = new()
    {
        [CorrectionType.HandCountAndOver] = If((at, x, _) => at.Player.HandUnitCount >= x),
        [CorrectionType.SpearheadNamgGroup] = If((at, x, _) => InGroup(at.Lead, x)),
        [CorrectionType.SelfInHand] = If((at, _, _) => at.Unit.ZoneId == ZoneId.Hand),
        [CorrectionType.DamageAndOver] = If((at, x, _) => at.Player.Damage >= x),
        [CorrectionType.FieldUnitName] = If((at, x, _) => Field(at.Player).Any(unit => unit.CardNameId == x)),
        [CorrectionType.SpearheadGrade] = If((at, x, _) => at.Lead?.Grade == x),
        [CorrectionType.ContainsHands] = If((at, _, _) => at.Player.ContainsHands(at.Unit)),
        [CorrectionType.FsCardName] = If((at, x, _) => at.Player.Units.FirstOrDefault() is { } first && UnitContext.IsValid(first) && first.CardNameId == x),
        [CorrectionType.HandCardOverOppo] = If((at, _, _) => at.Player.HandUnits.Count(unit => UnitContext.IsValid(unit) && unit.UniqueId != at.Unit.UniqueId) > at.Oppo.HandUnitCount),
        [CorrectionType.PutRCRearCardName] = If((at, x, _) => !FightUtil.IsFrontCircle(at.Circle) && at.Partner?.CardNameId == x),
        [CorrectionType.UnitsAndOverByGrade] = If((at, x, y) => Field(at.Player).Count(unit => unit.Grade == x) >= y),
        [CorrectionType.RgCountOverOppo] = If((at, _, _) => Rears(at.Oppo) < Rears(at.Player) + (Field(at.Player).Contains(at.Unit) ? 0 : 1)),
        [CorrectionType.SoulCountAndOver] = If((at, x, _) => at.Player.SoulUnitCount >= x),
        [CorrectionType.MulUnitCountCardName] = (at, point, x, y) => point * Field(at.Player).Count(unit => unit.CardNameId == x || unit.CardNameId == y),
        [CorrectionType.OppoHaveNotIntercept] = If((at, _, _) => Array.TrueForAll(at.Oppo.FieldUnits, unit => UnitContext.IsValid(unit) && !unit.HasInterceptSkill)),
        [CorrectionType.OppoRgAndLess] = If((at, x, _) => Rears(at.Oppo) <= x),
        [CorrectionType.OppoRgALessAndCallR3] = If((at, x, _) => at.Circle == CircleId.R3 && Rears(at.Oppo) <= x),
        [CorrectionType.ShNameGroupIds] = If((at, x, y) => x != 0 && InGroup(at.Lead, x) || y != 0 && InGroup(at.Lead, y)),
        [CorrectionType.CallRearExistsUnit] = If((at, _, _) => FightUtil.IsFrontCircle(at.Circle) && at.Partner != null),
        [CorrectionType.AllyIsFieldOrHandOrDeck] = If((at, x, _) => Field(at.Player).Concat(at.Player.HandUnits)
            .Concat(at.Player.LibraryUnits)
            .Any(unit => UnitContext.IsValid(unit) && unit.CardNameId == x)),
        [CorrectionType.HandCountAndOverWhenRearC] = If((at, x, _) => at.Circle == CircleId.R3 && at.Player.HandUnitCount >= x),
        [CorrectionType.AllyRgCountAndOver] = If((at, x, _) => Rears(at.Player) >= x),
        [CorrectionType.OppoRgALessAndAllySoulAOver] = If((at, x, y) => Rears(at.Player) >= x && at.Player.SoulUnitCount >= y),
        [CorrectionType.AllySoulCountByName] = (at, point, x, _) => point * Field(at.Player).Count(unit => unit.CardNameId == x),
        [CorrectionType.AllySoulByName] = If((at, x, _) => at.Player.SoulUnits.Exists(unit => UnitContext.IsValid(unit) && unit.CardNameId == x)),
        [CorrectionType.FromForSoul] = If((at, _, _) => at.Unit.ZoneId == ZoneId.Soul),
        [CorrectionType.DropByNameGroup] = If((at, x, _) => at.Player.DropUnits.Exists(unit => InGroup(unit, x))),
        [CorrectionType.OppoAllStatus] = If((at, x, _) => AllHave(at.Player, x)),
        [CorrectionType.AllyRgRetireInThisTurn] = (_, _, _, _) => 0,
        [CorrectionType.OppoAllStausAndCircleSwapCall] = If((at, x, y) => AbilityUtil.InCircle(at.Circle, y) && AllHave(at.Player, x)),
    };

    /// <summary>0 without such a record or rule.</summary>
    public static int GetAddPoint(long correctionId, UnitContext unit, CircleId circle, AIContext context) =>
        correctionId != 0 && GameData.PowerCorrectionTable?[correctionId] is { } record && Rules.TryGetValue((CorrectionType)record.Type, out var rule)
            ? rule(new(unit, circle), record.Point, record.Values.ElementAtOrDefault(0), record.Values.ElementAtOrDefault(1)) : 0;

    private static Rule If(Func<Place, int, int, bool> holds) => (at, point, x, y) => holds(at, x, y) ? point : 0;
    private static IEnumerable<UnitContext> Field(PlayerContext player) => player.FieldUnits.OfType<UnitContext>().Where(UnitContext.IsValid);
    private static int Rears(PlayerContext player) => Field(player).Count(unit => unit.IsRearguard);
    private static bool InGroup(UnitContext? unit, int group) => UnitContext.IsValid(unit) && unit.NameGroupIds.Contains(group);
    private static bool AllHave(PlayerContext player, int statusBit) => Field(player).Where(unit => unit.IsRearguard).All(unit => unit.GetStatusBit(statusBit));
}

/// <summary>The numbers that point corrections use.</summary>
public enum CorrectionType
{
    None = 0, HandCountAndOver = 1, SpearheadNamgGroup = 2, SelfInHand = 3, DamageAndOver = 4, FieldUnitName = 5, SpearheadGrade = 6, ContainsHands = 7, FsCardName = 8,
    HandCardOverOppo = 9, PutRCRearCardName = 10, UnitsAndOverByGrade = 11, RgCountOverOppo = 12, SoulCountAndOver = 13, MulUnitCountCardName = 14, OppoHaveNotIntercept = 15,
    OppoRgAndLess = 16, OppoRgALessAndCallR3 = 17, ShNameGroupIds = 18, CallRearExistsUnit = 19, AllyIsFieldOrHandOrDeck = 20, HandCountAndOverWhenRearC = 21,
    AllyRgCountAndOver = 22, OppoRgALessAndAllySoulAOver = 23, AllySoulCountByName = 24, AllySoulByName = 25, FromForSoul = 26, DropByNameGroup = 27, OppoAllStatus = 28,
    AllyRgRetireInThisTurn = 29, OppoAllStausAndCircleSwapCall = 30,
}
