namespace Nexa;

public sealed class GetQuestListRequest() : HttpRequest<GetQuestListResponse>();
public sealed class ReceiveQuestRewardRequest(long[] questIds) : HttpRequest<ReceiveQuestRewardResponse>(("QuestIds", questIds));
public sealed class UpgradeFGRequest() : HttpRequest<UpgradeFGResponse>();
public sealed class ReceiveEmblemRequest() : HttpRequest<ReceiveEmblemResponse>();
