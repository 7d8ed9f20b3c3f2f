using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Menu.Scripts;

/// <summary>The voices that the player's avatar can have.</summary>
public sealed class UserVoiceList
{
    public Dictionary<int, UserVoice> ByVoiceId { get; set; } = [];

    public UserVoice[] All => [.. ByVoiceId.Values];

    public void UpdateAllByResponses(UserVoiceResponse[] responses) => ByVoiceId = responses.ToDictionary(voice => voice.VoiceId, voice => new UserVoice(voice));

    public void UpdateByResponse(UserVoiceResponse response) => ByVoiceId[response.VoiceId] = new(response);
}

public sealed class UserVoice(UserVoiceResponse response)
{
    public int VoiceId { get; } = response.VoiceId;
}
