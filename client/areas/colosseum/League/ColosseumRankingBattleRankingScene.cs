using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.AvatarIcon;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

public sealed class ColosseumRankingBattleRankingScene : ColosseumSceneBase
{
    [Stored]
    private ColosseumRankingUserListPresenter _userList = null!;

    [Stored]
    private UIElement _emptyInfo = null!;

    public ReactiveCollection<ColosseumRankingUserStatusInfo> Users { get; } = [];

    protected override void InitializeCore() => _userList.Initialize(Users, SceneShared);

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        arrival == Arrival.Anew ? ColosseumRankingBattle.GetRankingUsers().Do(Users.ReplaceAll).ToUnit() : Observable.ReturnUnit();

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            _emptyInfo.Show(Users.Count == 0);
            _userList.GetComponent<ScrollViewer>()!.ResetScrollPosition();
        }
    }
}

public sealed class ColosseumRankingUserListPresenter : RecycledRowListPresenter<ColosseumRankingUserStatusInfo, ColosseumRankingUserStatusPresenter>;

/// <summary>A place in the ranking. The player's own stands out, and a hold opens anybody's profile.</summary>
public sealed class ColosseumRankingUserStatusPresenter : RecycledRowPresenter<ColosseumRankingUserStatusInfo>
{
    private readonly ReactiveProperty<NameAndRole> nameAndRole = new();
    private readonly ReactiveProperty<AvatarIconParameter?> avatarIcon = new();

    [Stored]
    public AvatarIconPresenter AvatarIconPresenter { get; set; } = null!;

    [Stored]
    public UserNamePresenter UserNamePresenter { get; set; } = null!;

    [Stored]
    public UIElement OwnMark { get; set; } = null!;

    [Stored]
    public ImageElement MedalImage { get; set; } = null!;

    /// <summary>For the first places, in their order.</summary>
    [Stored]
    public Sprite[] Medals { get; set; } = [];

    [Stored]
    public TextElement RankingText { get; set; } = null!;

    [Stored]
    public TextElement ParameterText { get; set; } = null!;

    [Stored]
    public TextElement PointText { get; set; } = null!;

    public override void ReplaceModel(ColosseumRankingUserStatusInfo model)
    {
        base.ReplaceModel(model);
        (nameAndRole.Value, avatarIcon.Value) = (model.NameAndRole, model.AvatarIconParameter);
        (RankingText.Text, ParameterText.Text, PointText.Text) = (model.RankingText, $"平均戰鬥力 {model.ColosseumParameterText}", $"{model.Point:#,0}");
        OwnMark.Show(model.Uid == ApplicationContext.Current.Uid);
        MedalImage.Sprite = Medals.ElementAtOrDefault(model.Ranking - 1);
        MedalImage.Show(MedalImage.Sprite is not null);
        BindHold(this, () => NavigationService.Current.NavigateAsync(new UserProfileSceneArgs(model.Uid, UserProfileSceneType.Default)));
    }

    protected override void InitializeParts(ColosseumRankingUserStatusInfo first)
    {
        AvatarIconPresenter.Initialize(avatarIcon, SceneShared);
        UserNamePresenter.Initialize(nameAndRole, SceneShared);
    }
}
