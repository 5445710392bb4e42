using System.Text.RegularExpressions;

namespace Client.Scenes.Fight;

/// <summary>
/// Names for scripts: <c>P1/hand/0</c>, <c>P1/R1</c>, <c>P2/S</c>. A circle's name means its card, if there is one.
/// <c>P1/drop</c> and <c>P1/damage</c> are the piles' first cards. <c>copy/0</c> is the first card of a screen over the board.
/// </summary>
internal static partial class BoardNames
{
    [ScriptNames]
    public static SceneObject? Find(string path)
    {
        var name = Form().Match(path);
        var model = name.Success ? World.Find<ModelFight>(hidden: true) : null;
        if (model?.Context == null) return null;
        if (name.Groups[4].Success) return (model.FocusedLayer as IShowsCopies)?.Copies.CopyCards.SafeGetElementAt(int.Parse(name.Groups[4].Value))?.Object;
        var player = model.Context.Players[name.Groups[1].Value[0] - '1'];
        if (name.Groups[2].Success) return player.HandCards.SafeGetElementAt(int.Parse(name.Groups[2].Value))?.Object;
        if (name.Groups[5].Success) return (name.Groups[5].Value == "drop" ? player.GetDropCard() : player.GetDamageCardAt(0))?.Object;
        var circle = player.GetCircleController(Enum.Parse<CircleId>(name.Groups[3].Value));
        return circle?.Card != null ? circle.Card.Object : circle?.CircleBase?.Object;
    }

    [GeneratedRegex("^(?:P([12])/(?:hand/([0-9]+)|(S|R[1-5])|(?<5>drop|damage))|copy/([0-9]+))$")]
    private static partial Regex Form();
}
