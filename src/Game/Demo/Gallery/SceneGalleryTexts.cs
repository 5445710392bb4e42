using Client.Scenes;
using Plinth.UI;

namespace Sixfold.Game.Demo.Gallery;

/// <summary>Texts that are more than plain labels. The numbers count up.</summary>
public sealed class SceneGalleryTexts : SceneFrame<SceneModel>
{
    [Scene] private HyphenationJp? _brokenText;
    [Scene] private UGuiNumber[] _numbers = [];
    [Scene] private Label? _wideLabel;

    protected override void OnStart()
    {
        base.OnStart();
        _brokenText!.SetText("「今日は、いい天気ですね。」と彼は言った。……そうだ、カードを引こう！");
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        foreach (var number in _numbers) number.Value += Math.Sign(number.Value);
        _wideLabel!.Text = $"第{NumberTextHelper.ToFullWidth(_numbers[0].Value)}回";
    }
}
