namespace Client.Scripts;

/// <summary>What a figure does while it does nothing: it breathes, blinks, looks around and shifts its weight.</summary>
public sealed class PuppetLife
{
    private const float Breath = 3.5f, Shut = 0.07f, Blink = 0.26f;

    private float _time = Chance.Show.Float(0, Breath), _blink = Blink, _nextBlink = 1.2f, _nextGlance = 1.5f, _nextShift = 2;
    private Vector2 _glance, _eyes;
    private float _weight, _tilt;

    /// <summary>Adds breath, blinks and glances to the pose. <paramref name="look"/>: where to look, each axis from -1 to 1; null: at the player.</summary>
    public void Live(ref PuppetPose pose, Vector2? look, Vector2 head, float delta)
    {
        _time = (_time + delta) % Breath;
        var breath = _time / Breath;
        // Breathing in is quicker than breathing out.
        pose.Breath = breath < 0.4f ? PuppetShape.Ramp(breath, 0, 0.4f) : 1 - PuppetShape.Ramp(breath, 0.45f, 1);

        if ((_nextShift -= delta) < 0) (_nextShift, _weight, _tilt) = (Chance.Show.Float(3, 7), Chance.Show.Float(-0.7f, 0.7f), Chance.Show.Float(-0.4f, 0.4f));
        pose.Lean += _weight;
        pose.Tilt += _tilt - 0.5f * _weight;

        if ((_nextGlance -= delta) < 0) Glance();
        var target = look ?? _glance;
        // The eyes jump; the head follows later and less, and the eyes return as it does.
        if (Vector2.Distance(target, _eyes) > 0.7f) _nextBlink = MathF.Min(_nextBlink, 0.03f);
        _eyes = Vector2.Lerp(_eyes, target, 1 - MathF.Exp(-delta / 0.045f));
        // A mood that looks away turns the head a little, too.
        (pose.Turn, pose.Nod) = (pose.Turn + target.X * 0.8f + pose.GazeX * 0.3f, pose.Nod + target.Y * 0.7f + pose.GazeY * 0.3f);
        (pose.GazeX, pose.GazeY) =
            (Math.Clamp(pose.GazeX + 1.5f * (_eyes.X - 0.7f * head.X), -1, 1), Math.Clamp(pose.GazeY + 1.5f * (_eyes.Y - 0.7f * head.Y), -1, 1));
        pose.Lids *= Lids(delta) * (1 - 0.16f * MathF.Max(0, pose.GazeY));
    }

    /// <summary>Looks mostly at the player, and now and then elsewhere for a moment.</summary>
    private void Glance()
    {
        var away = _glance.Length() < 0.2f && Chance.Show.Float() < 0.4f;
        _glance = away
            ? new(Chance.Show.Float() < 0.5f ? -0.6f : 0.6f, Chance.Show.Float(-0.4f, 0.3f))
            : new(Chance.Show.Float(-0.06f, 0.06f), Chance.Show.Float(-0.05f, 0.05f));
        _nextGlance = away ? Chance.Show.Float(0.7f, 1.3f) : Chance.Show.Float(0.8f, 2.6f);
    }

    private float Lids(float delta)
    {
        if ((_nextBlink -= delta) < 0) (_blink, _nextBlink) = (0, Chance.Show.Float() < 0.2f ? 0.3f : Chance.Show.Float(1.8f, 5));
        _blink += delta;
        return _blink < Shut ? 1 - PuppetShape.Ramp(_blink, 0, Shut) : PuppetShape.Ramp(_blink, Shut + 0.03f, Blink);
    }
}
