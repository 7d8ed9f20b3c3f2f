using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI.Animations;

namespace Solvane.Quorin.Areas.Colosseum.Presenters;

/// <summary>The box that a win in the league brings.</summary>
public sealed class ColosseumBattleResultBoxRewardPresenter : SolvanePresenterBase<ColosseumBattleResult>
{
    private const float OpeningSeconds = 1.6f;
    private const float RestSeconds = 0.3f;

    private bool hasRewardItem;

    [Stored]
    public EffectController BoxEffect { get; set; } = null!;

    [Stored]
    public SpriteRenderer CloseIcon { get; set; } = null!;

    [Stored]
    public SpriteRenderer OpenIcon { get; set; } = null!;

    [Stored]
    public SpriteRenderer ItemIcon { get; set; } = null!;

    [Stored]
    public TextElement ItemNumText { get; set; } = null!;

    [Stored]
    public UIElement ItemNamePanel { get; set; } = null!;

    [Stored]
    public TextElement ItemNameText { get; set; } = null!;

    [Stored]
    public AggregateAnimation CloseAnimation { get; set; } = null!;

    public override void Initialize(ColosseumBattleResult result, SceneSharedParameters sceneShared)
    {
        var box = Array.Find(ColosseumContextInfo.Current.ColosseumRankingBattle.BattleRewardBoxIcons, icon => icon.BoxType == result.BoxReward?.BoxType);
        this.Show(hasRewardItem = box is not null);
        if (box is null)
        {
            return;
        }

        var reward = SolvaneObjectBase.Create(result.BoxReward!.RewardItem);
        Bind(CloseIcon, box.BoxCloseIcon.LoadSpriteAsync());
        Bind(OpenIcon, box.BoxOpenIcon.LoadSpriteAsync());
        Bind(ItemIcon, reward.Icon);
        (ItemNumText.Text, ItemNameText.Text) = ($"x{reward.Num}", $"{reward.Name} 獲得!!");
        ShowItem(false);
    }

    public IObservable<Unit> PlayBoxEffect()
    {
        if (!hasRewardItem)
        {
            return Observable.ReturnUnit();
        }

        BoxEffect.Play();
        SolvaneAudioPlayer.SE.Play("SE_0802");
        return Observable.Timer(OpeningSeconds).Do(_ => ShowItem(true)).Delay(RestSeconds).ToUnit();
    }

    public IObservable<Unit> PlayCloseAnimation() => CloseAnimation.Play(GetComponent<UIElement>()!).Do(_ => this.Show(false));

    private void ShowItem(bool isShown)
    {
        ItemNumText.ShowInPlace(isShown);
        ItemNamePanel.ShowInPlace(isShown);
    }

    private void Bind(SpriteRenderer renderer, IObservable<Sprite?> picture) => picture.Subscribe(sprite => renderer.Sprite = sprite).AddTo(LifetimeDisposables);
}
