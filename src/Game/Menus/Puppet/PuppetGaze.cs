namespace Client.Scripts;

/// <summary>What the eyes follow: finger or mouse, and the player once that has been at rest for three seconds.</summary>
public sealed class PuppetGaze
{
    private const float Rest = 3;

    private Vector2 _place;
    private float _rests = Rest;

    /// <summary>Where the eyes look, in pixels of the figure; null: at the player.</summary>
    public Vector2? Look(SceneObject figure, float delta)
    {
        var touched = Input.Touches.Count > 0;
        var place = touched ? Input.Touches[0].Position : Input.Hover ?? _place;
        if (touched || place != _place) (_place, _rests) = (place, 0);
        else _rests = MathF.Min(Rest, _rests + delta);
        return _rests < Rest ? Input.PlaceOn(figure, place) : null;
    }
}
