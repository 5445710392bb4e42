using System.Runtime.InteropServices;

namespace Sixfold.Engine;

internal static partial class DrawList
{
    /// <summary>What one camera shows of one unit; the key holds camera, sorting layer and order.</summary>
    private readonly record struct Show(ulong Key, Camera Camera, int Unit);

    private static readonly List<Show> Shows = [];

    /// <summary>Which entries each camera draws; those into targets first, the screens without a camera last.</summary>
    internal static readonly List<(Camera Camera, int Start, int Count)> Views = [];
    private static int[] _byUnit = [];

    private static void Sort()
    {
        GroupItems();
        Shows.Clear();
        Insert(Cameras, static c => Rank(c.Depth));
        for (var u = 0; u < Units.Count; u++)
        {
            var unit = Units[u];
            if (unit.Count == 0) continue;
            var key = Rank(unit.Order) | (ulong)unit.SortingLayer << 32;
            if (unit.Root == null || (unit.Root.InSpace && unit.Root.Camera == null))
            {
                for (var c = 0; c < Cameras.Count; c++)
                    if ((Cameras[c].Mask >> unit.Layer & 1) != 0) Shows.Add(new(key | (ulong)c << 48, Cameras[c], u));
            }
            else if (unit.Root.Camera == null)
            {
                Shows.Add(new(key | 0xffffUL << 48, Camera.Overlay, u));
            }
            else if (Cameras.IndexOf(unit.Root.Camera) is >= 0 and var c)
            {
                Shows.Add(new(key | (ulong)c << 48, unit.Root.Camera, u));
            }
        }

        Insert(Shows, static s => s.Key);
        Entries.Clear();
        Views.Clear();
        var next = 0;
        for (var c = 0; c <= Cameras.Count; c++)
        {
            var camera = c < Cameras.Count ? Cameras[c] : Camera.Overlay;
            var start = Entries.Count;
            for (; next < Shows.Count && ReferenceEquals(Shows[next].Camera, camera); next++) Enter(Shows[next]);
            Views.Add(new(camera, start, Entries.Count - start));
        }
    }

    private static void Enter(Show show)
    {
        var unit = Units[show.Unit];
        for (var i = unit.Start; i < unit.Start + unit.Count; i++)
        {
            var item = Items[_byUnit[i]];
            Entries.Add(new(item.Graphic, show.Camera, item.Mask, item.Group));
        }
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

    /// <summary>Stable, and quick for what is nearly in order already. It allocates nothing.</summary>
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
