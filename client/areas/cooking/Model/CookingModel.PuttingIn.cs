/*
 * Turns taps into thrown pieces and sends them to the server in batches. PutInMaterial books a
 * piece locally and lets the player's figure throw it, while PutInAction and ThrowMaterial only
 * show the throw. PutInPooledMaterialCore sends the pool, whether called by the interval, for a
 * full pot or by NavigateFromCookingTop, and onSendPutInMaterials keeps two sendings from
 * overlapping. TakeReply then shows the news in the reply or takes over its state.
 */
namespace Solvane.Quorin.Areas.Cooking.Scripts;

/// <summary>Each tap throws one material at once. They are sent together: every three seconds, when the pot is full, and before the player leaves.</summary>
public sealed partial class CookingModel
{
    private const double SendingPause = 3;
    private const double ThrowDelay = 0.5;
    private const float ThrowSeconds = 0.7f;
    private const int ThrowHeight = 3;

    /// <summary>Ticks for which a cook stays with it.</summary>
    private const int ThrowWait = 60;

    /// <summary>From a figure's feet to its raised hand.</summary>
    private static readonly Vector2 hand = new(0.2f, 1.1f);

    private readonly ReactiveProperty<bool> onSendPutInMaterials = new(false);

    public List<ThrownObjectAnimation> ThrownObjectPool { get; } = [];

    /// <summary>Where thrown materials land.</summary>
    public RectTransform? ThrowTarget { get; set; }

    public SceneObject? SplashEffectObject { get; private set; }

    /// <summary>What the server doesn't know of yet, a piece each.</summary>
    private List<CookingMaterial> PooledPutInMaterials { get; } = [];

    private bool HasPool => PooledPutInMaterials.Exists(static piece => piece.Num > 0);

    public IObservable<Unit> PutInMaterial(CookingMaterialCategory category)
    {
        // A pot that needs nothing more takes nothing, so no piece is spent on it.
        if (GetTotalNeedNumForCurrentPot() == 0)
        {
            return Observable.ReturnUnit();
        }

        var held = CategorizedUserMaterials[(category, SelectedRank.Value, IsUnion.Value)];
        var picked = UserMaterials.Where(stack => (stack.Category, stack.Rank, stack.ForUnion) == (category, SelectedRank.Value, IsUnion.Value) && stack.Num > 0).SampleOne();
        // The total and the single stacks are counted apart. Both must have a piece left before
        // anything is changed, and both are lowered together below.
        if (picked is null || held.Num.Value < 1)
        {
            ShowFloatingMessage.OnNext("在任務中獲得食材吧！");
            return Observable.ReturnUnit();
        }

        if (MyAvatar is { } me)
        {
            PutInAction(me, picked);
        }

        // One entry per piece, for the server gets a plain list of ids: three taps that pick
        // material 12 send 12, 12, 12.
        PooledPutInMaterials.Add(new(picked.Id, 1));
        PotMaterials[category].CurrentNum[SelectedRank.Value].Value++;
        picked.Num--;
        held.Num.Value--;
        OnUpdatePotMaterialNeedNum.OnNext(Unit.Default);
        Logger.DebugFormat("蓄積\n{0}", string.Join('\n', PooledPutInMaterials.Select(static piece => piece.Name)));
        // The need is asked again after the booking, so the tap that fills the pot also sends the
        // pool without waiting for the interval.
        return GetTotalNeedNumForCurrentPot() == 0 ? PutInPooledMaterialCore("鍋子滿了").ToUnit() : Observable.ReturnUnit();
    }

    /// <summary>A cook throws a material.</summary>
    public void PutInAction(CookingMemberAvatarInfo member, CookingMaterial material)
    {
        if (member.OnChanging)
        {
            return;
        }

        member.PlayAction(AvatarActionState.Support, isForced: true, ThrowWait);
        member.PlayVoice();
        var feet = member.Avatar.Transform.LocalPosition;
        // From feet at (1, 2) the piece starts at (1.2, 3.1). One order below the figure draws it
        // behind the cook.
        ThrowMaterial(new Vector2(feet.X, feet.Y) + hand, ThrowTarget.Alive()?.GetCenterWorldPosition() ?? Vector2.Zero, material, member.Avatar.SortingOrder - 1);
    }

    /// <summary>With all thrown objects in the air, nothing is seen.</summary>
    public void ThrowMaterial(Vector2 fromPosition, Vector2 toPosition, CookingMaterial material, int orderInLayer)
    {
        if (ThrownObjectPool.Find(static thrown => !thrown.OnUse) is not { } free)
        {
            return;
        }

        // Taken before the delay and the loading of the picture, so a second throw in that time
        // picks another object.
        free.OnUse = true;
        var renderer = free.GetComponent<SpriteRenderer>()!;
        renderer.SortingOrder = orderInLayer;
        var icon = material.Master.IconWithoutFrame.LoadSpriteAsync().Do(sprite => renderer.Sprite = sprite);
        // The flight waits for both the delay and the picture. Leaving the pot cuts it short, and
        // Ensure hands the object back however it ends.
        Observable.WhenAll(Observable.Timer(ThrowDelay).ToUnit(), icon.ToUnit())
            .SelectMany(_ => free.PlayAnimation(fromPosition, toPosition, ThrowSeconds, ThrowHeight))
            .TakeUntil(OnLeavePot)
            .Ensure(() =>
            {
                free.Alive()?.SceneObject.SetActive(false);
                free.OnUse = false;
            })
            .Subscribe(_ => ShowSplashEffect())
            .AddTo(inSessionDisposable);
    }

    public void CreateSplashEffect(Transform rootObject) => CookingAssets.StageEffectAsync("VfxNabeSplash").Subscribe(template =>
    {
        SplashEffectObject = template?.Copy(rootObject);
        SplashEffectObject?.SetActive(false);
    }).AddTo(LifetimeDisposables);

    public void ShowSplashEffect()
    {
        // Switched off first, so that a splash still showing starts anew.
        SplashEffectObject.Alive()?.SetActive(false);
        SplashEffectObject.Alive()?.SetActive(true);
    }

    /// <summary>
    /// A tick that finds the kitchen busy or the pool empty is passed over, and the pieces wait for
    /// a later one. Catch sits inside SelectMany, so a failed sending doesn't end the interval.
    /// </summary>
    public IObservable<bool> PutInPooledMaterialByIntervalAsync() => Observable.Interval(SendingPause)
        .Where(_ => HasPool && IsIdle)
        .SelectMany(_ => PutInPooledMaterialCore("徽章").Catch(static (Exception error) => Forget(error)));

    /// <summary>Sends what has gathered. Tells whether the reply has led the player elsewhere.</summary>
    /// <param name="from">Says in the log who wants it.</param>
    public IObservable<bool> PutInPooledMaterialCore(string from)
    {
        Logger.DebugFormat("<color=yellow>プール処理呼び出し[{0}]</color>", from);
        if (!HasPool)
        {
            Logger.Debug("<color=yellow>食材なしのため投入送信終了</color>");
            return Observable.Return(false);
        }

        if (onSendPutInMaterials.Value)
        {
            // Pieces thrown during a sending stay in the pool. The call starts over once the flag
            // falls, and gives false if the pool has been emptied by then.
            return onSendPutInMaterials.FirstAsync(static isSending => !isSending).SelectMany(_ => PutInPooledMaterialCore($"從待機中返回_{from}"));
        }

        // Flag and pool change on the call itself, not on subscription, so the caller must
        // subscribe or the flag stays up. The ids are copied before the pool is cleared, and taps
        // from here on gather for the next batch.
        onSendPutInMaterials.Value = true;
        int[] ids = [.. PooledPutInMaterials.Select(static piece => piece.Id)];
        PooledPutInMaterials.Clear();
        Logger.DebugFormat("<color=yellow>プール投入実行 num:{0}</color>", ids.Length);

        // What the server refuses is still in the player's hands, and missing in the pot.
        var sending = Observable.Concat(
                Observable.Defer(() => new SolvaneClient().Cooking.CookingFoodAsync(Uid, PotGuildId!.Value, ids)).OrNothing(),
                Observable.Defer(() => new SolvaneClient().Cooking.GetCookingRealTimeAsync(Uid, PotGuildId!.Value)).OrNothing())
            .Take(1)
            .Do(_ => Logger.DebugFormat("<color=green>投入完了 num:{0}</color>", ids.Length))
            .SelectMany(reply => CanAutoNavigate.FirstAsync(static isFree => isFree).Select(_ => reply))
            .TakeUntil(OnLeavePot)
            .SelectMany(reply => TakeReply(new(reply, GetRealtimeSeqId())))
            .DefaultIfEmpty(false);
        // The second request runs only if the first gives nothing. The reply then waits, with the
        // flag still up, until the kitchen is free. If neither request answers, or the player
        // leaves the pot during the wait, the result is false. The flag falls just before the
        // value goes on.
        return EndWithValue(sending, () => onSendPutInMaterials.Value = false);
    }

    /// <summary>Leaves the kitchen with nothing in hand, unless there is news by then. Tells whether the navigation has run.</summary>
    public IObservable<bool> NavigateFromCookingTop(Func<IObservable<Unit>> navigateObservable) => !CanAutoNavigate.Value
        ? Observable.Return(false)
        : PutInPooledMaterialCore("遷移").SelectMany(isElsewhere => isElsewhere || !CanAutoNavigate.Value
            ? Observable.Return(false)
            : During(Activity.Leaving, () => navigateObservable().Select(static _ => true).DefaultIfEmpty(false)));

    private static IObservable<bool> Forget(Exception error)
    {
        Logger.Warning(error.ToString());
        return Observable.Return(false);
    }

    private IObservable<bool> TakeReply(CookingPopUpInfos reply)
    {
        if (reply.HasAnyInfo())
        {
            return NavigateEatAnimationAndPopups(reply).Select(static _ => true);
        }

        // Without news the reply must carry a state. EventStatus is read only after that state is
        // taken over: Running keeps the player here and gives false, anything else leads them away
        // and gives true.
        UpdateByRealTimeResponse(reply.RealTimeResponse!, reply.SeqId);
        return EventStatus.Value == CookingEventStatus.Running ? Observable.Return(false) : NavigateByEventStatus(false).Select(static _ => true);
    }
}
