using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Menu.Presenters;

/// <summary>A button that shows a feeling by its balloon, and words for none.</summary>
public abstract class FeelingPresenterBase : SolvanePresenterBase<Unit>
{
    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public TextElement Text { get; set; } = null!;

    [Stored]
    public ImageElement FeelingImage { get; set; } = null!;

    [Stored]
    public UserConditionSpriteSelector SpriteSelector { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        SetInfo();
        Button.SubscribeClick(sceneShared.CanUserInput, OnClickAsync).AddTo(LifetimeDisposables);
    }

    public abstract void SetInfo();

    protected abstract IObservable<Unit> OnClickAsync();

    protected void ShowFeeling(FeelingType feeling, string none)
    {
        FeelingImage.Show(feeling != FeelingType.NotSet);
        FeelingImage.Sprite = SpriteSelector.BaloonLarges.GetValueOrDefault(feeling);
        Text.Text = feeling switch
        {
            FeelingType.InviteMeToQuests => "找我出任務",
            FeelingType.RepeatingEventQuests => "刷活動中",
            FeelingType.InGuildBattle => "公會戰中",
            FeelingType.MightFallAsleep => "快睡著了",
            FeelingType.Beginner => "我是新手",
            FeelingType.PlayingSolo => "自己玩",
            FeelingType.InColosseum => "競技場中",
            FeelingType.CraftingAccessories => "做飾品中",
            FeelingType.Away => "暫時離開",
            FeelingType.WantToTalk => "想聊天",
            _ => none,
        };
    }
}

/// <summary>How the player feels. A tap lets them choose anew.</summary>
public sealed class UserProfileConditionInfoPresenter : FeelingPresenterBase
{
    public override void SetInfo() => ShowFeeling(ApplicationContext.Current.User.UserInfo.Feeling.Value, "未設定");

    protected override IObservable<Unit> OnClickAsync() => NavigationService.Current.ShowPopupAsync(new FeelingSettingPopupSceneArgs()).Do(_ => SetInfo());
}

public sealed class FeelingSettingButtonPresenter : FeelingPresenterBase
{
    [Stored]
    public FeelingType Type { get; set; }

    public override void SetInfo() => ShowFeeling(Type, "不設定心情");

    protected override IObservable<Unit> OnClickAsync() => new SolvaneClient().User.UpdateFeelingAsync(Type)
        .Do(ApplicationContext.Current.User.UserInfo.UpdateByResponse)
        .SelectMany(static _ => NavigationService.Current.NavigateBackAsync(true))
        .ToUnit();
}
