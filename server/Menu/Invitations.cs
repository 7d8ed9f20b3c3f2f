using Microsoft.AspNetCore.Http;

namespace Solvane.Server;

internal sealed class Invitations(Session session) : IAnswers<IInvitation>
{
    public string GetGuidAsync(string guid) => $"{session.Player.Section<ProfileState>().InvitationId ??= Guid.NewGuid()}";
}

/// <summary>Pages that tell how two players find each other.</summary>
internal sealed class InvitationPages(Players players) : IPages
{
    public void Map(PageMap pages)
    {
        pages.Add("/Invitation/Index", request => Write(request, "邀請朋友", "把這組玩家ID告訴朋友，請他在「選單」的「好友」裡搜尋。"));
        pages.Add("/Invitation/ReceiveInvitation", request => Write(request, "接受邀請", "在「選單」的「好友」裡搜尋朋友的玩家ID，或是把你的告訴他。"));
    }

    private string? Write(HttpRequest request, string title, string advice) =>
        Guid.TryParse(request.Query["guid"], out var id) && players.All.FirstOrDefault(player => player.Section<ProfileState>().InvitationId == id) is { } owner
            ? Html.Page(title, $"<h1>{title}</h1><p>{Html.Text(owner.Name)}的玩家ID：{owner.Uid}</p><p>{advice}</p>")
            : null;
}
