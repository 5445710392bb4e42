namespace LzssAlgorithm;

/// <summary>
/// The last 4096 bytes before the reading position, with a chain of places for each hash of three bytes.
/// Chains are linked both ways and know their ends, so that a byte costs the same however long they are.
/// The order within them decides among equal matches: keep it, and files stay the same.
/// </summary>
internal sealed class MatchWindow
{
    public const int Size = 4096;
    private const int MaxCoded = 18, HashSize = 1024, None = -1;

    private readonly byte[] _source, _window = new byte[Size];
    private readonly int[] _first = new int[HashSize], _last = new int[HashSize], _next = new int[Size], _previous = new int[Size];
    private int _at;

    public MatchWindow(byte[] source)
    {
        _source = source;
        Array.Fill(_first, None);
        Array.Fill(_last, None);
        for (var place = 0; place < Size; place++) Link(place);
    }

    public int Left => _source.Length - _at;
    public byte Next => Ahead(0);

    /// <summary>The longest match for what comes next, of several the first in its chain.</summary>
    public (int Offset, int Length) FindMatch()
    {
        Span<byte> ahead = stackalloc byte[MaxCoded];
        for (var i = 0; i < MaxCoded; i++) ahead[i] = Ahead(i);
        var best = (Offset: 0, Length: 0);
        for (var place = _first[Hash(ahead[1], ahead[2])]; place != None && best.Length < MaxCoded; place = _next[place])
        {
            var length = 0;
            while (length < MaxCoded && _window[place + length & Size - 1] == ahead[length]) length++;
            if (length > best.Length) best = (place, length);
        }
        return (best.Offset, Math.Min(best.Length, Left));
    }

    public void Advance(int count)
    {
        for (; count > 0; count--, _at++)
        {
            for (var i = 3; i > 0; i--) Unlink(_at - i & Size - 1);
            _window[_at & Size - 1] = _source[_at];
            for (var i = 3; i > 0; i--) Link(_at - i & Size - 1);
        }
    }

    /// <summary>Past the end the search sees the bytes of 18 places before. This, too, keeps files the same.</summary>
    private byte Ahead(int distance)
    {
        var at = _at + distance;
        if (at >= _source.Length) at -= MaxCoded;
        return at < 0 ? (byte)0 : _source[at];
    }

    private void Link(int place)
    {
        var hash = HashAt(place);
        var last = _last[hash];
        (_previous[place], _next[place], _last[hash]) = (last, None, place);
        if (last == None) _first[hash] = place;
        else _next[last] = place;
    }

    private void Unlink(int place)
    {
        var hash = HashAt(place);
        var (previous, next) = (_previous[place], _next[place]);
        if (previous == None) _first[hash] = next;
        else _next[previous] = next;
        if (next == None) _last[hash] = previous;
        else _previous[next] = previous;
    }

    private int HashAt(int place) => Hash(_window[place + 1 & Size - 1], _window[place + 2 & Size - 1]);

    /// <summary>The first of the three bytes falls out of the ten bits.</summary>
    private static int Hash(byte second, byte third) => (second << 5 ^ third) & HashSize - 1;
}
