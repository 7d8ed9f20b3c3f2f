using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>A card of stamps.</summary>
public sealed class GuildBattleLoginStampCollectionPresenter : SolvanePresenterBase<GuildBattleLoginStampModel>
{
    [Stored]
    public GuildBattleLoginStampPresenter Prefab { get; set; } = null!;

    [Stored]
    public PanelBase BasePanel { get; set; } = null!;

    public override void Initialize(GuildBattleLoginStampModel model, SceneSharedParameters sceneShared) =>
        BasePanel.Refill(Prefab, Enumerable.Range(1, model.StampInfo.Master.StampNum), (cell, position) => cell.Initialize((position, model), sceneShared));
}

/// <summary>A place on the card, with its stamp, or what the stamp will bring.</summary>
public sealed class GuildBattleLoginStampPresenter : SolvanePresenterBase<(int Position, GuildBattleLoginStampModel Model)>
{
    private const float RewardDelay = 2;

    [Stored]
    public UIElement Stamp { get; set; } = null!;

    [Stored]
    public TextElement Number { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter Reward { get; set; } = null!;

    /// <summary>Presses the stamp.</summary>
    [Stored]
    public EffectController StampEffect { get; set; } = null!;

    /// <summary>Opens a chest.</summary>
    [Stored]
    public EffectController RewardEffect { get; set; } = null!;

    public override void Initialize((int Position, GuildBattleLoginStampModel Model) place, SceneSharedParameters sceneShared)
    {
        var (position, model) = place;
        var isNew = model.IsStampedNow && position == model.StampNum;
        var reward = Array.Find(model.StampInfo.Rewards, row => row.StampNum == position);
        var isStamped = position <= model.StampNum && !isNew;
        Stamp.Show(isStamped);
        Reward.Show(!isStamped && reward is not null);
        Number.Text = $"{position}";
        Number.Show(!isStamped && reward is null);
        if (!isStamped && reward is not null)
        {
            var item = SolvaneObjectBase.Create(reward.Object);
            item.IconNumVisibility = Visibility.Visible;
            Reward.Initialize(new ReactiveProperty<ISolvaneObject?>(item), sceneShared);
        }

        if (isNew)
        {
            PressStamp(reward is not null);
        }
    }

    private void PressStamp(bool hasReward)
    {
        // The card may be hidden once more before it is seen, which puts the effect back.
        this.OnEnableAsObservable().StartWith(Unit.Default).Subscribe(_ => StampEffect.Play()).AddTo(LifetimeDisposables);
        SolvaneAudioPlayer.SE.Play("SE_0500");
        if (hasReward)
        {
            Observable.Timer(RewardDelay).Subscribe(_ =>
            {
                Reward.Show(false);
                Stamp.Show(true);
                RewardEffect.Play();
                SolvaneAudioPlayer.SE.Play("SE_0008");
            }).AddTo(LifetimeDisposables);
        }
    }
}
