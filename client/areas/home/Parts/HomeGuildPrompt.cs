using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.User;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>Suggests joining a guild.</summary>
public sealed class HomeGuildPrompt
{
    public IObservable<Unit> ResetAsync(NavigationOptions options) => options.IsReturn
        ? Observable.ReturnUnit()
        : new SolvaneClient().Guild.GetGuildPromptForHomeAsync().Do(Take).ToUnit();

    private static void Take(UserGuildPromptResponse? reply)
    {
        var prompts = ApplicationContext.Current.User.GuildPromptContext;
        if (reply is null || prompts.GetUserGuildPromptResponse(GuildPromptConditionCategory.Home) is not { } prompt)
        {
            return;
        }

        prompt.GuildPromptMasterResponse = reply.GuildPromptMasterResponse;
        (prompt.Uid, prompt.GuildPromptId) = (reply.Uid, reply.GuildPromptId);
        (prompt.DispNum, prompt.Counter, prompt.DispLastDate) = (reply.DispNum, reply.Counter, reply.DispLastDate);
        if (reply.DispLastDate is null && GuildPromptModel.NextAutoOpenDateTime == DateTime.MinValue)
        {
            GuildPromptModel.NextAutoOpenDateTime = SystemClock.Now.AddDays(reply.GuildPromptMasterResponse.ConditionValue0);
        }
    }
}
