using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.AvatarIcon;

namespace Solvane.Quorin.Areas.Cooking.Scenes;

public sealed class CookingMemberListSceneArgs(CookingModel model) : CookingTabsSceneArgs(SceneNames.CookingMemberList, model);

/// <summary>The five who have put in the most, of the guild or of the union.</summary>
public sealed class CookingMemberListScene : CookingTabsSceneBase<CookingMemberListSceneArgs>
{
    private const int Places = 5;

    private readonly ReactiveCollection<CookingMemberListItemPresenterArgs> members = [];

    [Stored]
    public CookingMemberListPresenter ListPresenter { get; set; } = null!;

    [Stored]
    public UIElement ListPanel { get; set; } = null!;

    [Stored]
    public UIElement EmptyPanel { get; set; } = null!;

    /// <summary>Equal points share a place, and the next one is further down by so many.</summary>
    internal static CookingMemberListItemPresenterArgs[] Rank(IEnumerable<CookingUser> candidates)
    {
        CookingUser[] sorted = [.. candidates.Where(static member => member.Point > 0).OrderByDescending(static member => member.Point)];
        return [.. sorted.Take(Places).Select(member => new CookingMemberListItemPresenterArgs(member, 1 + Array.FindIndex(sorted, other => other.Point == member.Point)))];
    }

    protected override void InitializeCore()
    {
        ListPresenter.Initialize(members, SceneShared);
        base.InitializeCore();
    }

    protected override void SelectTab(int index)
    {
        var all = Args.Model.Members;
        var me = all.Find(static member => member.Uid == ApplicationContext.Current.Uid);
        var rows = Rank(index == 0 ? all.Where(member => member.GuildId == me?.GuildId) : all);
        ListPanel.ShowInPlace(rows.Length > 0);
        EmptyPanel.ShowInPlace(rows.Length == 0);
        if (rows.Length > 0)
        {
            members.ReplaceAll(rows);
        }
    }
}

public sealed record CookingMemberListItemPresenterArgs(CookingUser User, int Ranking)
{
    /// <summary>Those of the user go on changing.</summary>
    public int Point { get; } = User.Point;
}

public sealed class CookingMemberListPresenter : RecycledRowListPresenter<CookingMemberListItemPresenterArgs, CookingMemberListItemPresenter>;

public sealed class CookingMemberListItemPresenter : RecycledRowPresenter<CookingMemberListItemPresenterArgs>
{
    private static readonly Color allyColor = new(78 / 255f, 30 / 255f, 114 / 255f);
    private static readonly Color memberColor = new(13 / 255f, 70 / 255f, 126 / 255f);

    private readonly ReactiveProperty<AvatarIconParameter?> avatarParam = new();

    [Stored]
    public TextElement RankText { get; set; } = null!;

    [Stored]
    public ImagePanel RankPanelImage { get; set; } = null!;

    /// <summary>For the first three.</summary>
    [Stored]
    public Sprite[] Medals { get; set; } = [];

    [Stored]
    public ImageElement Medal { get; set; } = null!;

    [Stored]
    public AvatarIconPresenter AvatarIcon { get; set; } = null!;

    [Stored]
    public TextElement UserRankText { get; set; } = null!;

    [Stored]
    public GuildRankIconSpriteSelector RankAtlas { get; set; } = null!;

    [Stored]
    public ImageElement GuildRankIconImage { get; set; } = null!;

    [Stored]
    public TextElement GuildNameText { get; set; } = null!;

    [Stored]
    public RoleIconMiniSpriteSelector RoleIconMiniSpriteSelector { get; set; } = null!;

    [Stored]
    public ImageElement RoleIconImage { get; set; } = null!;

    [Stored]
    public TextElement UserNameText { get; set; } = null!;

    [Stored]
    public TextElement UseMaterialNumText { get; set; } = null!;

    public override void ReplaceModel(CookingMemberListItemPresenterArgs model)
    {
        base.ReplaceModel(model);
        var member = model.User;
        avatarParam.Value = new(member.Job.JobId, member.AvaterInfo);
        (RankText.Text, RankPanelImage.Source!.Color) = (model.Ranking.AsPlace(), member.IsUnion ? allyColor : memberColor);
        Medal.Sprite = Medals.ElementAtOrDefault(model.Ranking - 1);
        Medal.Show(Medal.Sprite is not null);
        (GuildRankIconImage.Sprite, GuildNameText.Text) = (RankAtlas.GetIconByRank(member.GuildRank), member.GuildName);
        (RoleIconImage.Sprite, UserNameText.Text) = (RoleIconMiniSpriteSelector.GetSprite(member.Role), member.Name);
        (UserRankText.Text, UseMaterialNumText.Text) = ($"Lv{member.Rank}", $"{model.Point:#,0}");
    }

    protected override void InitializeParts(CookingMemberListItemPresenterArgs first) => AvatarIcon.Initialize(avatarParam, SceneShared);
}
