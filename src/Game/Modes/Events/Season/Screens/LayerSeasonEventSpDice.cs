using Client.DataModel.Tables;

namespace Client.Scenes.Menus.SeasonEvent;

public enum LayerSeasonEventSpDiceButtonId { None, Die0, Die1, Die2, Die3, Die4, Die5, GemShop, Help, Close }

/// <summary>Dice that show the number the player wants. One of them is free each day.</summary>
public sealed class LayerSeasonEventSpDice : LayerSeasonEventDialog<LayerSeasonEventSpDiceButtonId>
{
    /// <summary>The labels of each die: what it costs, or that it's free.</summary>
    [Scene] private Label[] _gemCountLabels = [], _diceSpotLabels = [];
    [Scene] private Image[] _diceIcons = [];
    [Scene] private SceneObject[] _gemDiceRoots = [];
    [Scene] private Label? _gemCountLabel;
    [Scene] private Atlas? _atlas;

    private SeasonEventSpecialDiceRecord?[] _dice = [];

    public static Answer Open(StateStack s, IOpener from) => WayIn.Dialog<LayerSeasonEventSpDice>(s, from, "SeasonEvent_SpDice", from.Opener.Model);

    protected override void Show(object? about)
    {
        Model.ResetSpecialDice();
        var group = GameData.SeasonEventSpecialDiceTable?.Records.Where(die => die.SpecialDiceGroupId == Model.EventRecord?.SpecialDiceGroupId).ToArray() ?? [];
        _dice = [.. Enumerable.Range(1, _gemCountLabels.Length).Select(spot => Array.Find(group, die => die.DiceSpot == spot))];
        for (var i = 0; i < _dice.Length; i++)
        {
            _diceSpotLabels[i].Text = $"{i + 1}";
            _diceIcons[i].Sprite = _atlas?.Get(SeasonEventDefines.GetSpecialDiceIconAssetName(i + 1));
            var isFree = _dice[i] != null && Model.FreeSpecialDiceIdList.Contains(_dice[i]!.Id);
            _gemCountLabels[i].Text = _dice[i] == null ? "–"
                : isFree ? GameData.GetLocalizedText(_dice[i]!.MessageID is { Length: > 0 } own ? own : "SEASON_EVENT_DIE_FREE")
                : $"{_dice[i]!.Count}";
            GameHelper.SetActive(_gemDiceRoots[i], !isFree && _dice[i] != null);
        }

        ShowGems();
    }

    private void ShowGems() => _gemCountLabel?.Text = $"{Model.TotalGem:N0}";

    protected override void Act(StateStack s, LayerSeasonEventSpDiceButtonId button)
    {
        if (button == LayerSeasonEventSpDiceButtonId.Close) Close(s, "cancel");
        else if (button == LayerSeasonEventSpDiceButtonId.GemShop) s.Push(StateGemShop_(s));
        else if (button == LayerSeasonEventSpDiceButtonId.Help) LayerSeasonEventTips.Open(s, this, TipsStepId.SpecialDice);
        else if (_dice[button - LayerSeasonEventSpDiceButtonId.Die0] is { } die) s.Push(StatetExchangeSpecialDice_(s, die));
    }

    private IEnumerator StateGemShop_(StateStack s)
    {
        PushStateGemShop(s);
        yield return null;
        ShowGems();
    }

    private IEnumerator StatetExchangeSpecialDice_(StateStack s, SeasonEventSpecialDiceRecord die)
    {
        if (!Model.FreeSpecialDiceIdList.Contains(die.Id))
        {
            if (Model.TotalGem < die.Count)
            {
                PushStateMissingGems(s);
                yield return null;
                ShowGems();
                yield break;
            }

            SharedStateDelegates.PushStateRequestExchangeSpecialDiceApi(s, Model.EventId, die.Id, 1);
            yield return null;
            if (!IsAnswered(s)) yield break;
            Model.FreeSpecialDiceIdList.Add(die.Id);
        }

        Model.SelectedSpecialDiceId = die.Id;
        Close(s, "select");
        yield return null;
    }
}
