using Client.DataModel;
using Client.DataModel.Tables;
using Client.Scenes.Menus;
using Nexa;
using Sixfold.Engine;
using Sixfold.Game.Boot;

namespace Sixfold.Desktop.Tests;

/// <summary>The room as a whole: fingers that look around in it, and a room in which nothing more fits.</summary>
public class FullRoomTests
{
    private const string Enter = "account full\ngo MyRoom\nuntil MyRoom_Top/Archive usable\nwait 1\n";
    private static readonly long[] Small = [7100100001, 7101000001, 7100700001, 7100500001];
    private const long Window = 7101200001;

    private static (Stage Stage, ModelMyRoom Model) Inside()
    {
        var host = new HeadlessHost();
        host.Http = LocalGame.For(host, new([], TextWriter.Null), ScriptCommand.AccountOf(ScriptLine.Read("full", Enter), new([], TextWriter.Null)));
        var stage = new Stage(host);
        Managers.Stand();
        stage.Play(Enter, "full");
        return (stage, World.Find<ModelMyRoom>(hidden: true)!);
    }

    [Fact]
    public void A_pinch_zooms_the_room_and_selects_nothing()
    {
        var (stage, model) = Inside();
        var whole = model.MainCamera!.Fov;
        stage.Play("pinch 120 420 0.4\nwait 0.4\n", "nearer");
        Assert.InRange(model.MainCamera.Fov, 15, whole - 5);
        stage.Play("pinch 500 60 0.4\nwait 0.4\n", "farther");
        Assert.Equal(whole, model.MainCamera.Fov);
        Assert.False(model.IsSelecting);
    }

    [Fact]
    public void A_full_room_takes_few_draws_and_adds_no_allocations_at_rest()
    {
        var (stage, model) = Inside();
        var parent = model.ObjManager.Room!.Transform.Parent!;
        void Put(long id, PlacementType layer, int cell)
        {
            if (model.At(layer, cell) != null) return;
            var data = FieldObjectFactory.CreateData(id);
            (data.RootBlock, data.Direction) = (PlacementInfo.BlockIndexToBlock(cell, layer), layer == PlacementType.Wall ? PlacementInfo.WallOf(cell) : Direction.Dir180);
            var thing = model.BuildNewFieldObject(data, parent)!;
            model.SetPlacedBlocks(thing, false);
            thing.Decide();
        }

        for (var i = 0; i < 100; i++) Put(Small[i % Small.Length], PlacementType.Floor, i);
        for (var i = 0; i < 90; i++) Put(Window, PlacementType.Wall, i);
        foreach (var canvas in World.FindAll<Canvas>().Where(c => c.Object.All<Room>(Reach.Below).Count == 0)) canvas.Object.Active = false;
        stage.Frames(200);

        var recorder = (Recorder)Loop.Host.Graphics;
        Loop.Frame(draw: true);
        Assert.InRange(recorder.Draws, 2, 20);
        var (atRest, layer) = (Least(), World.Find<LayerMyRoomTop>()!);
        layer.Object.Active = false;
        Assert.Equal(Least(), atRest);
    }

    [Fact]
    public void Things_in_prepared_rooms_dont_overlap_and_mirrored_rooms_match()
    {
        var model = Inside().Model;
        var rooms = GameData.Master.Get<DefaultMyRoomDataTable>();
        var parent = model.ObjManager.Room!.Transform.Parent!;
        (long Id, int X, float Y, int Z, int Looks)[] Places(DefaultMyRoomDataRecord room, int side)
        {
            var row = new RoomRow { FurnitureIds = room.FurnitureId, FurnitureDirs = room.FurnitureDir, RugIds = room.RugId, RugDirs = room.RugDir, WallIds = room.WallId, FloorPatternId = 0, WallPatternId = 0, MyRoomCharacterIds = [] };
            var things = PlacementContainer.MakeContentsFromForAPI(row).Select(data => FieldObjectFactory.Build(model, data, parent)!).ToArray();
            Assert.DoesNotContain(things, thing => thing.Protruding);
            Assert.DoesNotContain(things.SelectMany(thing => thing.BlockIndexes.Select(cell => (thing.PlacementType, cell))).GroupBy(at => at), at => at.Count() > 1);
            int Looks(FieldObject thing) => thing.Data.Category == FurnitureCategory.Bed ? 0 : thing.Direction switch { Direction.Dir90 => side, Direction.Dir270 => -side, _ => 0 };
            (long, int, float, int, int)[] places = [.. things.Select(thing => (thing.Id, (int)MathF.Round(thing.Transform.Position.X * 10) * side, thing.Transform.Position.Y, (int)MathF.Round(thing.Transform.Position.Z * 10), Looks(thing))).Order()];
            foreach (var thing in things) FieldObjectFactory.DestroyObject(model, thing);
            return places;
        }

        const int mirrored = 1000;
        Assert.All(rooms.Records.Where(room => room.Id < mirrored), room => Assert.Equal(Places(room, 1), Places(rooms[room.Id + mirrored]!, -1)));
    }

    [Fact]
    public void A_returning_figure_is_drawn_above_its_shadow_as_before()
    {
        var model = Inside().Model;
        var figure = GameData.Master.Get<MyRoomCharacterTable>().Records[0].Id;
        int[] Orders()
        {
            var thing = FieldObjectFactory.Build(model, FieldObjectFactory.CreateData(figure), model.ObjManager.Room!.Transform.Parent!)!;
            int[] orders = [.. thing.Object.All<Solid>(Reach.Below).Select(solid => solid.SortingOrder)];
            FieldObjectFactory.DestroyObject(model, thing);
            return orders;
        }

        Assert.Equal(Orders(), Orders());
    }

    /// <summary>The smallest allocation of any of these frames.</summary>
    private static long Least() => Enumerable.Range(0, 60).Min(_ =>
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        Loop.Frame(draw: true);
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });
}
