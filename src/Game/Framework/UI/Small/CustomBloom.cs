namespace Client.Scripts;

/// <summary>Makes the bright parts of a camera's picture glow.</summary>
public sealed class CustomBloom : Component, IPictureFilter
{
    private const int Bright = 0, Across = 1, Down = 2, Together = 3;

    [Scene] private float _threshold = 0.5f;
    [Scene] private float _blurPower = 0.5f;
    [Scene] private int _iteration = 2;
    [Scene] private float _saturation = 1;
    [Scene] private float _finalBlend = 1;
    private readonly Material _material = new("bloom");

    public void OnPicture(Target from, Target to)
    {
        (_material["_Threshold"], _material["_BlurPower"], _material["_Saturation"], _material["_FinalBlend"]) =
            (_threshold, _blurPower, _saturation, _finalBlend);
        var (width, height) = (Director.ScreenWidth / 4, Director.ScreenHeight / 4);
        var light = Pass(from, Bright);
        for (var i = 0; i < _iteration; i++) light = Next(Next(light, Across), Down);
        _material["_BloomTex"] = light;
        Picture.Copy(from, to, _material, Together);
        Picture.Return(light);

        Target Next(Target picture, int step)
        {
            var next = Pass(picture, step);
            Picture.Return(picture);
            return next;
        }

        Target Pass(Target picture, int step)
        {
            var next = Picture.Borrow(width, height);
            Picture.Copy(picture, next, _material, step);
            return next;
        }
    }
}
