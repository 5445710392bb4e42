using System.Runtime.InteropServices;

namespace Sixfold.Engine;

internal static partial class DrawList
{
    /// <summary>A unit that a camera shows; the key holds sorting layer and order.</summary>
    private readonly record struct Show(ulong Key, int Unit);

    private static readonly List<Show> Shows = [];

    /// <summary>Which entries each camera draws; cameras with a target first, the screens without a camera last.</summary>
    internal static readonly List<(Camera Camera, int Start, int Count)> Views = [];
    private static int[] _byUnit = [];

    private static void Sort()
    {
        GroupItems();
        Insert(Cameras, static c => Rank(c.Target != null ? int.MinValue : c.Depth));
        Entries.Clear();
        Views.Clear();
        foreach (var camera in Cameras) Enter(camera);
        Enter(Camera.Overlay);
    }

    private static void Enter(Camera camera)
    {
        var start = Entries.Count;
        Collect(camera, Entries);
        Views.Add((camera, start, Entries.Count - start));
    }

    /// <summary>Adds what one camera shows, disabled ones too.</summary>
    public static void Collect(Camera camera, List<Drawn> into)
    {
        Shows.Clear();
        for (var u = 0; u < Units.Count; u++)
            if (Units[u].Count > 0 && Sees(camera, Units[u])) Shows.Add(new((ulong)Units[u].SortingLayer << 32 | Rank(Units[u].Order), u));
        Insert(Shows, static s => s.Key);
        foreach (var show in Shows)
        {
            var unit = Units[show.Unit];
            for (var i = unit.Start; i < unit.Start + unit.Count; i++)
            {
                var item = Items[_byUnit[i]];
                into.Add(new(item.Graphic, camera, item.Mask, item.Group));
            }
        }
    }

    private static bool Sees(Camera camera, in Unit unit)
    {
        if (unit.Root == null || (unit.Root.InSpace && unit.Root.Camera == null)) return (camera.Mask >> unit.Layer & 1) != 0;
        return (unit.Root.Camera == null ? Camera.Overlay : unit.Root.Camera) == camera;
    }

    /// <summary>Brings each unit's items together, in tree order.</summary>
    private static void GroupItems()
    {
        if (_byUnit.Length < Items.Count) _byUnit = new int[Items.Count * 2];
        var units = CollectionsMarshal.AsSpan(Units);
        foreach (var item in Items) units[item.Unit].Count++;
        var start = 0;
        foreach (ref var u in units)
        {
            u.Start = start;
            start += u.Count;
            u.Count = 0;
        }

        for (var i = 0; i < Items.Count; i++)
        {
            ref var u = ref units[Items[i].Unit];
            _byUnit[u.Start + u.Count++] = i;
        }
    }

    private static ulong Rank(int value) => (uint)value ^ 0x80000000;

    /// <summary>Stable, and quick if the list is nearly in order already. It allocates nothing.</summary>
    private static void Insert<T>(List<T> list, Func<T, ulong> key)
    {
        for (var i = 1; i < list.Count; i++)
        {
            var item = list[i];
            var own = key(item);
            var at = i;
            for (; at > 0 && key(list[at - 1]) > own; at--) list[at] = list[at - 1];
            list[at] = item;
        }
    }
}
