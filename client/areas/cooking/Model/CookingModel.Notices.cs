/*
 * Shows the news that came with a reply in a fixed order, each step starting once the one before
 * has given a value. NavigateEatAnimationAndPopups runs the chain: ShowMeal goes first, Notify
 * opens the popups, and one dictionary per kind of news remembers the last id shown for each
 * guild's pot. News that waits lies in lastRecievedPopupInfos until WatchForNavigation finds the
 * kitchen idle. PotGuildId must be set before ids are compared.
 */
using Solvane.Quorin.Areas.Cooking.Scenes;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Cooking;

namespace Solvane.Quorin.Areas.Cooking.Scripts;

/// <summary>Shows what has happened: the meal first, then rewards, the better pot and shared dishes. What comes at a bad time waits.</summary>
public sealed partial class CookingModel
{
    private const double LongestShowing = 1.5;

    private readonly CookingPopUpInfos lastRecievedPopupInfos = new();

    // What was shown last of each guild's pot, so that nothing comes twice.
    private readonly Dictionary<long, long> LastEatAnimationIds = [];
    private readonly Dictionary<long, long> LastUserRewardIds = [];
    private readonly Dictionary<long, long> LastGuildRewardIds = [];
    private readonly Dictionary<long, long> LastLevelUpInfoIds = [];
    private readonly Dictionary<long, long> LastShareInfoIds = [];

    /// <summary>What the player didn't get to see, because another screen took them away, comes again at their next visit.</summary>
    public IObservable<Unit> NavigateEatAnimationAndPopups(CookingPopUpInfos infos) => During(Activity.Telling, () => ShowMeal(infos)
        .SelectMany(_ => Notify(infos.RewardInfo?.UserReward?.Id, LastUserRewardIds, () => new CookingRewardNoticePopupSceneArgs(this, infos.RewardInfo!, isGuild: false)))
        .SelectMany(_ => Notify(infos.RewardInfo?.GuildReward?.Id, LastGuildRewardIds, () => new CookingRewardNoticePopupSceneArgs(this, infos.RewardInfo!, isGuild: true)))
        .SelectMany(_ => Notify(infos.LevelUpInfo?.Id, LastLevelUpInfoIds, () => new CookingPotLevelUpPopupSceneArgs(this, infos.LevelUpInfo!)))
        .SelectMany(_ => ShowShares(infos.ShareInfo))
        .SelectMany(_ => LeaveIfClosed())
        .SelectMany(_ => new SolvaneClient().Cooking.DisplayedEatAnimationAsync(Uid, PotGuildId!.Value))
        .DefaultIfEmpty());

    /// <summary>Shows what has waited. Tells whether there was anything.</summary>
    public IObservable<bool> NavigateLastRecievedPopupInfos()
    {
        if (!lastRecievedPopupInfos.HasAnyInfo())
        {
            return Observable.Return(false);
        }

        // The copy is taken before Clear empties the shared object. Clearing comes before the
        // showing, so news that is put there meanwhile stays for the next turn.
        var waiting = lastRecievedPopupInfos.Clone();
        lastRecievedPopupInfos.Clear();
        return NavigateEatAnimationAndPopups(waiting).Select(static _ => true);
    }

    public bool CanShowInfoPopups() => EventStatus.Value is CookingEventStatus.Running or CookingEventStatus.OutOfEventPeriod;

    /// <summary>
    /// Either condition may be the last to come true, so both are watched and IsIdle checks them
    /// together. If a sending ends while the kitchen is out of view, that signal is dropped, and
    /// coming back into view gives the next one.
    /// </summary>
    private IDisposable WatchForNavigation() => Observable.Merge(CanAutoNavigate, onSendPutInMaterials.Not())
        .Where(isFree => isFree && IsIdle)
        .Subscribe(_ =>
        {
            if (lastRecievedPopupInfos.HasAnyInfo())
            {
                Run(NavigateLastRecievedPopupInfos().ToUnit());
            }
            else if (lastRecievedPopupInfos.RealTimeResponse is { } waiting)
            {
                UpdateByRealTimeResponse(waiting, lastRecievedPopupInfos.SeqId);
            }
        });

    /// <summary>
    /// A pot without an entry counts as 0. After 7 was shown, 7 is old and 8 is new.
    /// </summary>
    private bool IsNews(long id, Dictionary<long, long> shown) => id > shown.GetValueOrDefault(PotGuildId!.Value);

    private IObservable<Unit> ShowMeal(CookingPopUpInfos infos)
    {
        if (infos.EatInfo is not { } meal || !IsNews(meal.Food.HistoryId, LastEatAnimationIds))
        {
            // Without a new meal the state goes in at once. With one, it goes in only after Eat
            // has ended.
            ApplyStateOf(infos);
            return Observable.ReturnUnit();
        }

        Logger.Debug("<color=yellow>料理完成　実食シーン遷移開始</color>");
        var loading = LoadingDisplay.GetSceneChange();
        return During(Activity.Eating, () => Eat(meal, loading)).SelectMany(isBack =>
        {
            ApplyStateOf(infos);
            OnUpdatePotMaterialNeedNum.OnNext(Unit.Default);
            // The loading display is hidden either way. If the player hasn't come back, no value
            // follows, so the steps after the meal are skipped, their ids stay unrecorded and the
            // server isn't told.
            return loading.Hide().Where(_ => isBack);
        });
    }

    /// <summary>Tells whether the player has come back from the table.</summary>
    private IObservable<bool> Eat(CookingEatInfoResponse meal, LoadingDisplay loading)
    {
        OnUpdatePotMaterialNeedNum.OnNext(Unit.Default);
        return Observable.Amb(loading.Show(), Observable.Timer(LongestShowing).ToUnit())
            .Take(1)
            .SelectMany(_ =>
            {
                Logger.Debug("<color=yellow>料理完成[投入プールクリア]</color>");
                // Pieces not sent yet are dropped, so a later sending can't put them into the next
                // pot.
                PooledPutInMaterials.Clear();
                SolvaneAudioPlayer.SE.Stop();
                SolvaneAudioPlayer.Voice.Stop(false);
                LastEatAnimationIds[PotGuildId!.Value] = meal.Food.HistoryId;
                return Navigation.NavigateWithWaitResultAsync<bool>(new CookingEatAnimationSceneArgs(loading, meal, IsUnion.Value), keepCurrentScene: false);
            })
            .DefaultIfEmpty();
    }

    private void ApplyStateOf(CookingPopUpInfos infos)
    {
        if (infos.RealTimeResponse is { } state)
        {
            UpdateByRealTimeResponse(state, infos.SeqId);
        }
    }

    private IObservable<Unit> ShowShares(List<CookingShareInfoResponse> shares)
    {
        CookingShareInfoResponse[] news = [.. shares.Where(share => IsNews(share.Id, LastShareInfoIds))];
        // The highest id stands for all: after 4, shares 3, 5 and 6 leave 5 and 6 for the popup,
        // and 6 is recorded. Max would throw on an empty array, hence the null, which Notify
        // skips.
        return Notify(news.Length > 0 ? news.Max(static share => share.Id) : null, LastShareInfoIds, () => new CookingShareNoticePopupSceneArgs(this, news));
    }

    /// <summary>Opens a popup about something new, and waits until it has closed.</summary>
    private IObservable<Unit> Notify(long? id, Dictionary<long, long> shown, Func<PopupSceneArgsBase> popup)
    {
        // While popups are barred the id isn't recorded, so the news stays new.
        if (id is not { } news || !IsNews(news, shown) || !CanShowInfoPopups())
        {
            return Observable.ReturnUnit();
        }

        // Recorded before the popup opens, so the same news arriving meanwhile isn't shown twice.
        shown[PotGuildId!.Value] = news;
        return Navigation.ShowPopupAsync(popup());
    }
}
