using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Data.Quest;

/// <summary>The words with which the player invites others; each stands at its own number.</summary>
public sealed class UserLobbyInvitationText(UserLobbyInvitationTextResponse[] all)
{
    public UserLobbyInvitationTextResponse[] All { get; } = all;

    /// <summary>Changes a text once the server has taken it.</summary>
    public IObservable<Unit> Update(int textNo, string text) => new SolvaneClient().Quest.UpdateUserLobbyInvitationTextAsync(textNo, text)
        .Do(_ => All[textNo] = new() { Uid = ApplicationContext.Current.Uid, TextNo = textNo, Text = text });
}
