namespace Client.Scenes.Fight;

/// <summary>The places of a damage row: as many as the player can take, spread evenly between the first and the last that the screen has.</summary>
internal sealed class DamageRow
{
    private (Vector3 First, Vector3 Last)? _ends;
    private int _spread;

    /// <summary>Null beyond the row's places.</summary>
    public Transform? At(Transform[] places, int index, int limit)
    {
        if (limit != _spread && places.Length > 0) Spread(places, limit);
        return places.SafeGetElementAt(index);
    }

    private void Spread(Transform[] places, int limit)
    {
        _spread = limit;
        var (first, last) = _ends ??= (places[0].AnchoredPosition, places[^1].AnchoredPosition);
        for (var i = 0; i < limit && i < places.Length; i++) places[i].AnchoredPosition = limit < 2 ? first : Vector3.Lerp(first, last, i / (limit - 1f));
    }
}
