using Client.Scripts;

namespace Client.Scenes.Menus.Story;

/// <summary>The common reward of the tutorial's three episodes.</summary>
public sealed class UITutorialEpisode : Component
{
    private const long Reward = 11101031011;

    [Scene] private UGuiToggleImage[] _progressIcons = [];
    [Scene] private SceneObject? _receivedIcon;
    [Scene] private MenuCard? _menuCard;

    public void Setup(IllustKit? illustKit)
    {
        var done = GameData.HasTutorialStoryFinished ? _progressIcons.Length : 0;
        for (var i = 0; i < _progressIcons.Length; i++) _progressIcons[i].SetToggle(i < done);
        _menuCard?.Setup(new ModelCard(Reward, 0, 1, false, false), illustKit);
        GameHelper.SetActive(_receivedIcon, done >= _progressIcons.Length);
    }

    protected override void OnDestroyed() => (_progressIcons, _receivedIcon, _menuCard) = ([], null, null);
}
