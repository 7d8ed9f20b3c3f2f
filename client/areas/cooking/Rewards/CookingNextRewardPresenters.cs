using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Cooking;

namespace Solvane.Quorin.Areas.Cooking.Presenters;

/// <summary>Somebody's points, and the next reward that they lead to.</summary>
public abstract class CookingNextRewardPresenterBase : SolvanePresenterBase<Unit>
{
    private const int LongestName = 10;

    private readonly SerialDisposable icon = new();

    [Stored]
    public TextElement UseMaterialNumText { get; set; } = null!;

    [Stored]
    public TextElement NextRewardNameText { get; set; } = null!;

    [Stored]
    public TextElement NextRewardNumText { get; set; } = null!;

    [Stored]
    public TextElement NextRewardNeedMaterialNumText { get; set; } = null!;

    [Stored]
    public ImagePanel NextRewardIconImage { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared) => icon.AddTo(LifetimeDisposables);

    /// <summary>Tells whether there is a next reward.</summary>
    protected bool ShowReward(CookingRewardMasterResponse? reward)
    {
        var item = reward is null ? null : SolvaneObjectBase.Create(reward.Reward);
        NextRewardIconImage.ShowInPlace(item is not null);
        NextRewardNumText.ShowInPlace(item is not null);
        if (item is not null)
        {
            icon.Disposable = item.Icon.SubscribeToImage(NextRewardIconImage);
            (NextRewardNameText.Text, NextRewardNumText.Text) = (item.Name.CutTo(LongestName), item.Num.AsCount());
        }

        return item is not null;
    }
}

public sealed class CookingPlayerNextRewardInfoPresenter : CookingNextRewardPresenterBase
{
    private readonly ReactiveProperty<AvatarIconParameter?> avatarIconParameter = new();

    [Stored]
    public AvatarIconPresenter AvatarIcon { get; set; } = null!;

    [Stored]
    public RoleIconMiniSpriteSelector RoleIconMiniAtlas { get; set; } = null!;

    [Stored]
    public ImageElement RoleIconImage { get; set; } = null!;

    [Stored]
    public TextElement PlayerNameText { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        base.Initialize(argument, sceneShared);
        ApplicationContext.Current.User.UserStatusInfo.NameAndRole.Subscribe(me => (PlayerNameText.Text, RoleIconImage.Sprite) = (me.Name, RoleIconMiniAtlas.GetSprite(me.Role))).AddTo(LifetimeDisposables);
        AvatarIcon.Initialize(avatarIconParameter, sceneShared);
    }

    public void UpdateInfo(CookingModel model)
    {
        var user = ApplicationContext.Current.User;
        avatarIconParameter.Value = new(user.UserStatusInfo.DisplayJobId.Value, user.UserInfo.AvatarInfo.Value);
        var (reward, need) = model.GetNextUserReward(model.UserPoint.Value);
        (UseMaterialNumText.Text, NextRewardNeedMaterialNumText.Text) = ($"{model.UserPoint.Value:#,0}", $"{need:#,0}個");
        if (!ShowReward(reward))
        {
            NextRewardNameText.Text = "無";
        }
    }
}

/// <summary>The guild's, or the union's.</summary>
public sealed class CookingGuildNextRewardInfoPresenter : CookingNextRewardPresenterBase
{
    [Stored]
    public GuildRankIconSpriteSelector GuildRankIconSpriteSelector { get; set; } = null!;

    [Stored]
    public ImagePanel GuildIconImage { get; set; } = null!;

    [Stored]
    public ImagePanel UnionIconImage { get; set; } = null!;

    [Stored]
    public TextElement GuildNameText { get; set; } = null!;

    public void SetInfo(CookingModel model, bool isUnion)
    {
        GuildIconImage.Show(!isUnion);
        UnionIconImage.Show(false);
        if (!isUnion)
        {
            var me = model.Members.Find(static member => member.Uid == ApplicationContext.Current.Uid);
            GuildIconImage.Sprite = GuildRankIconSpriteSelector.GetIconByRank(me?.GuildRank ?? default);
            GuildNameText.Text = me?.GuildName ?? "無情報";
            ShowPoints(model.GuildPoint.Value, model.GetNextGuildReward(model.GuildPoint.Value));
        }
        else if ((model.UnionRankMasterResponse ?? model.MyGuild.Union.Value?.CurrentRankMaster) is { } rank)
        {
            UnionIconImage.Show(true);
            rank.Icon.LoadSpriteAsync().SubscribeToImage(UnionIconImage).AddTo(LifetimeDisposables);
            GuildNameText.Text = "公會聯盟";
            ShowPoints(model.UnionPoint.Value, model.GetNextUnionReward(model.UnionPoint.Value));
        }
        else
        {
            (GuildNameText.Text, UseMaterialNumText.Text) = ("無所屬聯盟", "-");
            Clear();
        }
    }

    private void ShowPoints(int points, (CookingRewardMasterResponse? Reward, int Need) next)
    {
        (UseMaterialNumText.Text, NextRewardNeedMaterialNumText.Text) = ($"{points:#,0}", $"{next.Need:#,0}點");
        if (!ShowReward(next.Reward))
        {
            UseMaterialNumText.Text = "";
            Clear();
        }
    }

    private void Clear()
    {
        (NextRewardNameText.Text, NextRewardNeedMaterialNumText.Text) = ("", "");
        NextRewardIconImage.ShowInPlace(false);
        NextRewardNumText.ShowInPlace(false);
    }
}
