/*
 * Reports what expeditions have brought: the player's own return, the work of visitors nobody
 * looked after, and the work of a visitor just sent to a place. Each scene's Report hands its args
 * to the avatars, find lists and growth views and returns the closing sentence, which the base
 * class writes into the message. HelpReportSceneBase holds what the reports about a host and a
 * visitor share; a scene built on it adds the experience and then calls the shared Report.
 */
using Solvane.Quorin.Areas.Gather.Scripts;
using Solvane.Quorin.Areas.MyTown.Presenters;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Gather;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.MyTown.Scenes;

public sealed class ReturnExpeditionResultPopupSceneArgs(ExpeditionStatusResponse expeditionStatus) : PopupSceneArgsBase(SceneNames.ReturnExpeditionResultPopup)
{
    public ExpeditionStatusResponse ExpeditionStatus => expeditionStatus;
}

/// <summary>The player is home from an expedition.</summary>
public sealed class ReturnExpeditionResultPopupScene : ReportPopupSceneBase<ReturnExpeditionResultPopupSceneArgs>
{
    [Stored]
    private AvatarView avatar = null!;

    /// <summary>Keeps its place when nothing was brought along.</summary>
    [Stored]
    private UIElement gatherCrystal = null!;

    [Stored]
    private FindListPresenter icon = null!;

    [Stored]
    private GatherExpGrownUpPresenter expPresenter = null!;

    protected override string Report(ReturnExpeditionResultPopupSceneArgs args)
    {
        // This avatar wears the job that the user displays, whereas the departure popup takes the
        // job of the current deck.
        var trip = args.ExpeditionStatus;
        (avatar.Greeting, avatar.JobId) = (AvatarActionState.Walk, ApplicationContext.Current.User.UserStatusInfo.DisplayJobId.Value);
        gatherCrystal.ShowInPlace(trip.ReceivedCrystal is not null);
        // Without a crystal the list still gets its call, with nothing in it, so that it agrees
        // with the hidden element above.
        icon.ShowFinds(trip.ReceivedCrystal is { } crystal ? [crystal] : []);
        // The trip carries the place as a bare value. The cast does not check that GatherId has
        // such a member.
        expPresenter.ShowGrowth((GatherId)trip.SelectGatherId, trip.ExpResult);
        return Term.Gather.ReturnHomeExpedtionMessage.GetTermFormat(trip.TargetUser.Name.ToPlainText());
    }
}

/// <summary>
/// Carries the model besides the results, because places without a result are drawn from the
/// model's present state.
/// </summary>
public sealed class ReceiveNotSelectedReturnExpeditionSceneArgs(GatherModel model, GatherResultResponse[] results) : PopupSceneArgsBase(SceneNames.ExpeditionHelpDailyResultPopup)
{
    public GatherModel Model => model;

    public GatherResultResponse[] Results => results;
}

/// <summary>What visitors have done while nobody looked after them.</summary>
public sealed class ReceiveNotSelectedReturnExpeditionScene : ReportPopupSceneBase<ReceiveNotSelectedReturnExpeditionSceneArgs>
{
    [Stored]
    private FindListPresenter rewardListPresenter = null!;

    /// <summary>In the order of the places' ids.</summary>
    [Stored]
    private GatherExpGrownUpPresenter[] expPresenters = [];

    protected override string Report(ReceiveNotSelectedReturnExpeditionSceneArgs args)
    {
        // Several visitors may have worked at one place, and a lookup keeps all their gains under
        // one id, where a dictionary would throw on the second.
        var gains = args.Results.ToLookup(static result => result.GatherId, static result => result.ExpResult);
        // Joins the draws of all results into one list, in the order of the results; equal items
        // are not merged here.
        rewardListPresenter.ShowFinds(args.Results.SelectMany(static result => result.DrawResults).Select(static draw => draw.DrawnItem));
        // Pairs views and ids by position and stops at the shorter side. GetValues sorts by the
        // enum's value, so the array has to be in that order, or a view shows another place's
        // growth.
        foreach (var (view, id) in expPresenters.Zip(Enum.GetValues<GatherId>()))
        {
            // An unknown key gives an empty sequence and no error, so the lookup is asked first.
            if (gains.Contains(id))
            {
                view.ShowGrowth(id, [.. gains[id]]);
            }
            else
            {
                view.ShowAtRest(args.Model.GatherPlaces[id].Value);
            }
        }

        // Counts results and not places: two results for one place and one for another give 3.
        return Term.Gather.DailyHelpVisitorResultMessage.GetTermFormat(args.Results.Length);
    }
}

public sealed class ExpeditionHelpResultSceneArgs(ExpeditionStatusResponse visit, GatherResultResponse gatherResult) : PopupSceneArgsBase(SceneNames.ExpeditionHelpResultPopup)
{
    public ExpeditionStatusResponse ExpedtionStatus => visit;

    public GatherResultResponse GatherResult => gatherResult;
}

/// <summary>Host and visitor, glad about what they have found together.</summary>
public abstract class HelpReportSceneBase<TArgs> : ReportPopupSceneBase<TArgs>
    where TArgs : PopupSceneArgsBase
{
    [Stored]
    private AvatarView ownAvatar = null!;

    [Stored]
    private AvatarView visitorAvatar = null!;

    [Stored]
    private FindListPresenter rewardListPresenter = null!;

    /// <summary>
    /// An overload beside the inherited Report that takes the args. It does not fulfil that
    /// abstract method, so a derived scene still overrides the other one and calls this from there.
    /// </summary>
    protected string Report(ExpeditionStatusResponse visit, IEnumerable<SolvaneObjectResponse> finds)
    {
        // The visit's target is the host, whose town was visited.
        ownAvatar.ShowUser(visit.TargetUser, AvatarActionState.Glad);
        visitorAvatar.ShowUser(visit.VisitorUser, AvatarActionState.Glad);
        rewardListPresenter.ShowFinds(finds);
        return Term.Gather.ExpeditionHelpedResultMessage.GetTermFormat(visit.VisitorUser.Name.ToPlainText());
    }
}

public sealed class ExpeditionHelpResultScene : HelpReportSceneBase<ExpeditionHelpResultSceneArgs>
{
    [Stored]
    private GatherExpGrownUpPresenter expPresenter = null!;

    protected override bool CanGlobalBackCore() => false;

    protected override string Report(ExpeditionHelpResultSceneArgs args)
    {
        expPresenter.ShowGrowth(args.GatherResult.GatherId, args.GatherResult.ExpResult);
        // The two arguments select the base's overload, so this is no recursion.
        return Report(args.ExpedtionStatus, args.GatherResult.DrawResults.Select(static draw => draw.DrawnItem));
    }
}
