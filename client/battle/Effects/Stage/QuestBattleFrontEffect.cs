/*
 * Loads the front effects of a quest battle by name, copies each under this object and plays it at
 * once. All the methods that show something go through StartAsync; the Play methods without a
 * result subscribe themselves, while those that return an observable begin only when the caller
 * subscribes. The quest clear effect is the one that is kept in a field, because RemoveQuestClear
 * has to find it again.
 */
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SpineFigure;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Components.Quest;

/// <summary>The announcements in front of a quest battle: its start, its special waves and its end.</summary>
public sealed class QuestBattleFrontEffect : ScriptComponent
{
    private const float RemoveSeconds = 0.1f;
    /// <summary>
    /// Ends the wait for the tween if its completion does not come, so that the effect is disposed
    /// in any case.
    /// </summary>
    private const float RemoveLimitSeconds = 1;

    /// <summary>
    /// Set only when the effect has been loaded. Until then RemoveQuestClear finds nothing and
    /// completes at once.
    /// </summary>
    private EffectController? questClear;

    public static float GetMemberPresenterReferenceLocalPositionY(IBattleMemberPresenter memberPresenter)
    {
        var figure = memberPresenter.Actor!;
        // An avatar's own transform carries its position; for other figures the parent's does. The
        // height of the skeleton's root bone is added to that.
        var holder = figure is AvatarFigure ? figure.Transform : figure.Transform.Parent!;
        return holder.LocalPosition.Y + figure.Skeleton.RootBone.WorldY;
    }

    public void Initialize()
    {
    }

    public void PlayQuestStart() => StartAsync("VfxQuestStart", goesAtEnd: true).Subscribe();

    /// <summary>Stays until <see cref="RemoveQuestClear"/>.</summary>
    public void PlayQuestClear() => StartAsync("VfxQuestClear", goesAtEnd: false).Subscribe(effect => questClear = effect);

    public void PlayGameOver() => StartAsync("VfxGameOver", goesAtEnd: false).Subscribe();

    public void PlayChainFinish(int chainCount) => StartAsync("VfxChainFinish", goesAtEnd: true)
        .Subscribe(effect => effect.GetComponentInChildren<ChainFinishEffect>(includeInactive: true)?.SwitchImage(chainCount));

    public IObservable<Unit> PlayBonusWaveAsync() => PlayAsync("VfxBonusWave");

    public IObservable<Unit> PlayWarningWaveAsync() => PlayAsync("VfxWarningWave");

    public IObservable<Unit> PlayBossAppearAync() => PlayAsync("VfxBossAppear");

    /// <summary>
    /// Flattens the effect to a height of 0 and disposes of it after the tween or the time limit,
    /// whichever is first. The tween starts with the call, but the disposal is part of the result
    /// and needs a subscriber.
    /// </summary>
    public IObservable<Unit> RemoveQuestClear() => questClear.Alive() is not { } effect
        ? Observable.ReturnUnit()
        : ScaleYTween.Add(effect.SceneObject, RemoveSeconds, 0).OnCompleteAsObservable()
            .Merge(Observable.Timer(RemoveLimitSeconds).ToUnit())
            .Take(1)
            .Do(_ => effect.Dispose());

    /// <summary>
    /// Gives a value even when no effect was created, because the asset held no scene object or
    /// this component was destroyed, so that a caller who waits for the announcement goes on.
    /// </summary>
    private IObservable<Unit> PlayAsync(string name) =>
        StartAsync(name, goesAtEnd: true).SelectMany(static effect => effect.EndAsync()).DefaultIfEmpty();

    private IObservable<EffectController> StartAsync(string name, bool goesAtEnd) => BattleEffectAssets.QuestFront(name).LoadAsync()
        .TakeUntilDestroyed(this)
        .OfType<SceneObject>()
        .Select(template =>
        {
            var effect = template.Copy(Transform).GetComponent<EffectController>()!;
            effect.SortingOrderOffset = BattleOrderInLayers.FrontScreenEffects;
            effect.SetLayer(SceneObject.Layer);
            // Without this the end action stays as the template has it, and the effect is left for
            // somebody else to remove.
            if (goesAtEnd)
            {
                effect.EndActionType = EffectEndActionType.Destroy;
            }

            effect.Play();
            return effect;
        });
}
