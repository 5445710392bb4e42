using System.Globalization;
using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Finds all players by name or number. More results load as the end of the list comes into sight.</summary>
public sealed partial class LayerHomeFriend
{
    public enum SearchType { Code, Name, MAX }

    /// <summary>The server's numbers for the two kinds of search.</summary>
    private const int ById = 0, ByName = 4;
    private const int Digits = 9;

    [Scene] private TextField? _inputField;
    [Scene] private SceneObject? _modeID, _modeName;
    [Scene] private Label? _foundLabel;

    /// <summary>The search whose results the list shows, whatever is in the input field now.</summary>
    private (int Type, string Text) _searched;

    public SearchType SearchMode { get; private set; } = SearchType.Name;
    public int Page { get; private set; } = 1;
    public int MaxPage { get; private set; } = 1;

    /// <summary>Nine digits, not counting leading zeros.</summary>
    public static bool ExistsInputId(string text) =>
        long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) && id != 0 && $"{id}".TrimStart('-').Length == Digits;

    /// <summary>The text that explains why such a search can't find anybody; null if it is worth a try.</summary>
    public static string? SearchFault(bool byNumber, string text) =>
        byNumber ? ExistsInputId(text) ? null : "FRIEND_SEARCH_INVALID_ID" : string.IsNullOrWhiteSpace(text) ? "FRIEND_SEARCH_INVALID_NAME" : null;

    /// <summary>The text for a valid search without results. Players can't find themselves.</summary>
    public static string NobodyFound(bool byNumber, string text) =>
        !byNumber ? "FRIEND_SEARCH_NOT_EXIST_NAME"
            : long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) && id == gv.Instance?.My?.FriendId ? "FRIEND_SEARCH_OWN_ID"
            : "FRIEND_SEARCH_NOT_EXIST_ID";

    public void SetSearchMode(SearchType mode)
    {
        SearchMode = mode;
        var byName = mode == SearchType.Name;
        GameHelper.SetActive(_modeName, byName);
        GameHelper.SetActive(_modeID, !byName);
        Contents[(int)TabId.Search].EmptyLabel?.Text = GameData.GetLocalizedText(byName ? "HOME_FRIEND_EMPTY_NAME" : "HOME_FRIEND_EMPTY_FRIENDCODE");
        if (_inputField == null) return;
        _inputField.Text = "";
        _inputField.Kind = byName ? TextKind.Text : TextKind.Whole;
        _inputField.Placeholder = GameData.GetLocalizedText(byName ? "HOME_FRIEND_NAME_SEARCH_PLACEHOLDER" : "HOME_FRIEND_ID_SEARCH_PLACEHOLDER");
    }

    private void ChangeSearchMode(SearchType mode)
    {
        if (mode == SearchMode) return;
        SoundManager.PlayCommon("select");
        SetSearchMode(mode);
        ClearSearch();
    }

    private IEnumerator SqStateSearch(StateStack s)
    {
        var text = _inputField?.Text ?? "";
        if (text == "") yield break;
        if (SearchFault(SearchMode == SearchType.Code, text) is { } fault)
        {
            ClearSearch();
            MenuStateDelegates.PushStateShowDialog(s, this, fault);
            yield break;
        }

        _searched = (SearchMode == SearchType.Code ? ById : ByName, text.Trim());
        yield return SqStateNextPageSearch(s, 1);
        if (SearchView.Records.Count == 0) MenuStateDelegates.PushStateShowDialog(s, this, NobodyFound(_searched.Type == ById, _searched.Text));
    }

    /// <summary>The first page starts a new list, the others are added to it.</summary>
    private IEnumerator SqStateNextPageSearch(StateStack s, int page)
    {
        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestSearchUserApi(level, _searched.Type, [_searched.Text], page));
        if (page == 1) SearchView.ClearRecords();
        AppendDisplaySearchList();
    }

    /// <summary>Reads the same pages again, with the server's current answers.</summary>
    private IEnumerator SqStateRestoreSerchTab(StateStack s)
    {
        var pages = Page;
        yield return SqStateNextPageSearch(s, 1);
        for (var page = 2; page <= Math.Min(pages, MaxPage); page++) yield return SqStateNextPageSearch(s, page);
    }

    /// <summary>Nothing was searched for, so nothing was found, and no more pages follow.</summary>
    private void ClearSearch()
    {
        (Page, MaxPage) = (1, 1);
        SearchView.ClearRecords();
        GameHelper.SetActive(Contents[(int)TabId.Search].EmptyLabel, true);
        _foundLabel?.Text = "";
    }

    /// <summary>New results follow those that are already shown.</summary>
    private void AppendDisplaySearchList()
    {
        if (GameData.GetApiResponse(GameData.ApiKeyOfSearchUser) is not SearchUserResponse { ResultCode: ErrorCode.None } response) return;
        (Page, MaxPage) = (response.Page, response.MaxPage);
        var first = SearchView.Records.Count;
        SearchView.AppendRecordsAndSetRect(response.FriendList.Select((user, i) => FriendSearchResult(first + i, user)));
        GameHelper.SetActive(Contents[(int)TabId.Search].EmptyLabel, SearchView.Records.Count == 0);
        _foundLabel?.Text = SearchView.Records.Count == 0 ? "" : GameData.GetLocalizedTextWithFormat("HOME_FRIEND_FOUND", _searched.Text);
    }

    private FriendRecord FriendSearchResult(int index, SearchUserResponse.FriendListParam user)
    {
        bool IsIn(List<gv.FriendData>? people) => people?.Exists(one => one.FriendId == user.FriendId) == true;
        // A player who has already sent a request is accepted, not asked.
        var form = IsIn(gv.Instance?.FriendList) ? FriendEntityType.AlreadyFriends
            : IsIn(gv.Instance?.FriendRequestList) ? FriendEntityType.Approval
            : user.IsRequesting ? FriendEntityType.Requested
            : FriendEntityType.Search;
        return new FriendRecord<SearchUserResponse.FriendListParam>(index, user, form, FriendSortType.LastLogin, Model!.SpritePool)
        {
            ButtonRequestClickedDelegate = OnButtonRequestClicked,
            ButtonApproveClickedDelegate = found => Choose(HomeFriendButtonId.Approve, SearchView, found, AwaitingView),
            ButtonVisitClickedDelegate = found => Choose(HomeFriendButtonId.Visit, SearchView, found, FriendView),
        };
    }
}
