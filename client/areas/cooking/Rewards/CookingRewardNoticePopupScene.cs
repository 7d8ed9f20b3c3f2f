using Solvane.Quorin.Areas.Cooking.Presenters;
using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Cooking;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Cooking.Scenes;

public sealed class CookingRewardNoticePopupSceneArgs(CookingModel model, CookingRewardInfoResponse response, bool isGuild) : PopupSceneArgsBase(SceneNames.CookingRewardNoticePopup)
{
    public CookingModel Model => model;

    public CookingRewardInfoResponse InfoResponse => response;

    public bool IsGuildReward => isGuild;
}

/// <summary>Tells of a reward that the player has got, or that the guild will get.</summary>
public sealed class CookingRewardNoticePopupScene : ArgumentPopupSceneBase<CookingRewardNoticePopupSceneArgs>
{
    private readonly SerialDisposable icon = new();

    [Stored]
    public TextElement HeaderTitleText { get; set; } = null!;

    [Stored]
    public PanelBase RewardInfoPanel { get; set; } = null!;

    [Stored]
    public ImageElement RewardIconImage { get; set; } = null!;

    [Stored]
    public TextElement RewardItemNameText { get; set; } = null!;

    [Stored]
    public TextElement RewardItemNumText { get; set; } = null!;

    [Stored]
    public TextElement RewardItemGetInfoText { get; set; } = null!;

    [Stored]
    public CookingPlayerNextRewardInfoPresenter PlayerRewardPresenter { get; set; } = null!;

    [Stored]
    public PanelBase GuildRewardPanel { get; set; } = null!;

    [Stored]
    public CookingGuildNextRewardInfoPresenter GuildRewardPresenter { get; set; } = null!;

    [Stored]
    public Button RewardButton { get; set; } = null!;

    [Stored]
    public Button RankingButton { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        icon.AddTo(LifetimeDisposables);
        PlayerRewardPresenter.Initialize(Unit.Default, SceneShared);
        GuildRewardPresenter.Initialize(Unit.Default, SceneShared);
        Open(RewardButton, () => new CookingRewardListSceneArgs(Args.Model));
        Open(RankingButton, () => new CookingMemberListSceneArgs(Args.Model));
        RegisterAsDefaultCancelButton(CloseButton, static () => CloseAsync(true));

        void Open(Button button, Func<SceneArgsBase> popup) =>
            BindClick(button, () => NavigationService.Current.ShowPopupAsync(popup()));
    }

    protected override void OnReturn() => Fill(Args);

    protected override void Fill(CookingRewardNoticePopupSceneArgs args)
    {
        var (own, guild) = (args.IsGuildReward ? null : args.InfoResponse.UserReward, args.IsGuildReward ? args.InfoResponse.GuildReward : null);
        HeaderTitleText.Text = own is not null ? "獲得報酬！" : guild is not null ? "目標達成!" : "將食材放入鍋中，獲得報酬!";
        ShowReward(own?.Reward ?? guild?.Reward);
        PlayerRewardPresenter.Show(guild is null);
        GuildRewardPanel.Show(guild is not null);
        if (guild is null)
        {
            PlayerRewardPresenter.UpdateInfo(args.Model);
            RewardItemGetInfoText.Text = "※可從禮物取得";
        }
        else
        {
            GuildRewardPresenter.SetInfo(args.Model, isUnion: false);
            RewardItemGetInfoText.Text = $"※<color={SolvaneColor.UIFontColor.Warning.ConvertColorCode()}>期間結束後</color>可取得";
        }
    }

    private void ShowReward(SolvaneObjectResponse? reward)
    {
        RewardInfoPanel.Show(reward is not null);
        if (reward is not null)
        {
            var item = SolvaneObjectBase.Create(reward);
            icon.Disposable = item.Icon.SubscribeToImage(RewardIconImage);
            (RewardItemNameText.Text, RewardItemNumText.Text) = (item.Name, item.Num.AsCount());
        }
    }
}
