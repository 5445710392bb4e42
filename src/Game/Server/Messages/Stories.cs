namespace Nexa;

public sealed class StartStoryRequest(long storyId) : HttpRequest<StartStoryResponse>(("StoryId", storyId));
public sealed class CheckNewStoryRequest() : HttpRequest<CheckNewStoryResponse>();
public sealed class CompleteCharacterStoryRequest(long characterStoryId) : HttpRequest<CompleteCharacterStoryResponse>(("CharacterStoryId", characterStoryId));
