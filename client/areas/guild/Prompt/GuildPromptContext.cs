using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Guild.Scripts;

/// <summary>When and where the game suggests joining a guild. Screens change the records in place.</summary>
public sealed class GuildPromptContext(UserGuildPromptResponse[]? all) : DisposableLogicBase
{
    public UserGuildPromptResponse[] All { get; } = all ?? [];

    public UserGuildPromptResponse? GetUserGuildPromptResponse(GuildPromptConditionCategory category) =>
        All.FirstOrDefault(prompt => prompt.GuildPromptMasterResponse.ConditionCategory == category);
}
