using System.Globalization;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>What scripts may ask of the room.</summary>
internal static class RoomChecks
{
    private static ModelMyRoom Model =>
        World.Find<ModelMyRoom>(hidden: true) is var model && model != null ? model : throw new ScriptFailure("there is no room");

    [ScriptWord("stands", "\"THING\" X,Z [QUARTERS]: fails unless its root is in this cell and it faces that way; on a wall X,Y")]
    public static IEnumerator Stands(ScriptPlayer p, ScriptLine line)
    {
        var (name, cell, way) = (line.Arg(0), line.Arg(1), line.Args.Length > 2 ? line.Arg(2) : "");
        var all = Model.ObjManager.List.Where(thing => thing is not Room && thing.Data.NameText == name).Select(Place).ToArray();
        if (all.Length == 0) throw new ScriptFailure($"there is no {name} in the room");
        if (!all.Any(at => at.Cell == cell && (way == "" || way == at.Way)))
            throw new ScriptFailure($"{name} stands at {string.Join(", ", all.Select(at => $"{at.Cell} {at.Way}"))}");
        yield break;
    }

    [ScriptWord("furniture", "remember|unchanged: 'unchanged' fails when a thing isn't where 'remember' saw it; figures may walk")]
    public static IEnumerator Furniture(ScriptPlayer p, ScriptLine line)
    {
        var now = string.Join("; ", Model.ObjManager.List.Where(thing => thing is not Character)
            .SelectMany(thing => thing.MakeData())
            .Select(d => $"{d.Id} {d.RootBlock} {d.Direction}")
            .Order(StringComparer.Ordinal));
        if (line.Arg(0) == "remember") p.Notes["furniture"] = now;
        else if ((string)p.Notes["furniture"] != now) throw new ScriptFailure($"it was {p.Notes["furniture"]}, now it is {now}");
        yield break;
    }

    [ScriptWord("tidy", ": fails when two things in the room share a cell, or when there are more or fewer than the player owns")]
    public static IEnumerator Tidy(ScriptPlayer p, ScriptLine line)
    {
        if (Wrong(Model) is { } wrong) throw new ScriptFailure(wrong);
        yield break;
    }

    [ScriptWord("muddle", "COUNT: makes this many random edits, including saved layouts and bare rooms; 'tidy' must hold after each")]
    public static IEnumerator Muddle(ScriptPlayer p, ScriptLine line)
    {
        var (model, count) = (Model, int.Parse(line.Arg(0), CultureInfo.InvariantCulture));
        var parent = model.ObjManager.Room!.Transform.Parent!;
        for (var i = 1; i <= count; i++)
        {
            var what = Edit(model, parent);
            if (Wrong(model) is { } wrong) throw new ScriptFailure($"edit {i}, {what}: {wrong}");
            if (i % 10 == 0) yield return null;
        }
    }

    private static string Edit(ModelMyRoom model, Transform parent)
    {
        var stored = model.MyRoomContainers.Possession.Contents.Where(c => c.CanPlace && !c.Data.IsCharacter).ToArray();
        var sets = model.MyRoomContainers.Placement.MySetContents;
        switch (Chance.Show.Int(0, 40))
        {
            case 0:
                model.BulkStorage(true);
                return "all stored";
            case 1 when sets.Count > 0:
                model.MyRoomContainers.Placement.UpdateContentsFromMySet(Chance.Show.Pick(sets).MySetId);
                model.BuildAndPlacementFieldObjects(parent);
                return "a layout";
        }

        var things = model.ObjManager.List.Where(thing => thing is not Room).ToArray();
        var isNew = stored.Length > 0 && (things.Length == 0 || Chance.Show.Int(0, 2) == 0);
        if (!isNew && things.Length == 0) return "nothing";
        var held = isNew ? model.BuildNewFieldObject(Chance.Show.Pick(stored).Id, parent) : Chance.Show.Pick(things);
        if (held == null) return "nothing to hold";
        model.SelectObject(held);
        for (var moves = Chance.Show.Int(0, 4); moves > 0 && held is not Room; moves--)
        {
            var at = new Vector3(Chance.Show.Float() * 10 - 5, Chance.Show.Float() * 3, Chance.Show.Float() * 10 - 5);
            if (held is not OnWall && Chance.Show.Int(0, 3) == 0) model.UpdateSelectedPlacement();
            else model.UpdateSelectedPlacement(new(
                null!, at, held is OnWall ? Chance.Show.Pick<Vector3>([Vector3.UnitX, -Vector3.UnitX, -Vector3.UnitZ]) : Vector3.UnitY, 1));
        }

        model.UpdateObjEnablePlacement();
        var (stores, decides) = (Chance.Show.Int(0, 6) == 0 && !held.IsNewBuild, held.EnablePlacement && Chance.Show.Int(0, 5) > 0);
        if (stores) model.DeleteFieldObject();
        else if (decides) model.DecidePlacement(null);
        else model.CancelPlacement();
        model.SelectObject(null);
        return $"{held.Data.NameText} {(stores ? "stored" : decides ? "put down" : "let go")}";
    }

    /// <summary>What is wrong with the room; null when everything is in its place.</summary>
    public static string? Wrong(ModelMyRoom model)
    {
        var things = model.ObjManager.List.Where(thing => thing is not Room).ToArray();
        var shared = things.SelectMany(thing => thing.BlockIndexes.Select(cell => (thing.PlacementType, cell, thing)))
            .GroupBy(at => (at.PlacementType, at.cell))
            .FirstOrDefault(g => g.Count() > 1);
        if (shared != null)
            return $"{string.Join(" and ", shared.Select(at => at.thing.Data.NameText))} share cell {shared.Key.cell} of {shared.Key.PlacementType}";
        var room = model.ObjManager.Room;
        foreach (var owned in gv.Instance?.UserFurnitureList ?? [])
        {
            var isPaper = room != null && (room.WallPattern == owned.FurnitureId || room.FloorPattern == owned.FurnitureId);
            var placed = things.Count(thing => thing.Id == owned.FurnitureId) + (isPaper ? 1 : 0);
            var stored = model.MyRoomContainers.Possession.GetContent(owned.FurnitureId)?.UnplaceCount ?? 0;
            if (placed + stored != owned.Count)
                return $"{FieldObjectFactory.CreateData(owned.FurnitureId).NameText}: {placed} stand, {stored} are stored, {owned.Count} are owned";
        }

        return null;
    }

    private static (string Cell, string Way) Place(FieldObject thing)
    {
        var root = PlacementInfo.PlacementIdToBlock(thing.RootPlacementId);
        return ($"{root.X},{(thing is OnWall ? root.Y : root.Z)}", $"{(int)thing.Direction}");
    }
}
