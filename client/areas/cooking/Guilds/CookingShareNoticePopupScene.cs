using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Cooking;

namespace Solvane.Quorin.Areas.Cooking.Scenes;

public sealed class CookingShareNoticePopupSceneArgs(CookingModel model, CookingShareInfoResponse[] responses) : PopupSceneArgsBase(SceneNames.CookingShareNoticePopup)
{
    public CookingModel Model => model;

    public CookingShareInfoResponse[] InfoResponses => responses;
}

/// <summary>Tells which guilds have shared a dish, and leads to where they can be thanked.</summary>
public sealed class CookingShareNoticePopupScene : ArgumentPopupSceneBase<CookingShareNoticePopupSceneArgs>
{
    private readonly ReactiveCollection<CookingShareItem> ItemList = [];

    [Stored]
    public CookingShareListPresenter ListPresenter { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    [Stored]
    public Button TalkButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        ListPresenter.Initialize(ItemList, SceneShared);
        BindClick(TalkButton, () => CookingShareItem.Talk(Args.Model));
        RegisterAsDefaultCancelButton(CloseButton, static () => CloseAsync(true));
    }

    protected override void Fill(CookingShareNoticePopupSceneArgs args) =>
        ItemList.ReplaceAll([.. args.InfoResponses.Select(response => new CookingShareItem(response, args.Model)).OrderByDescending(static item => item.Priority)]);
}

public sealed class CookingShareItem(CookingShareInfoResponse response, CookingModel model)
{
    public string GuildName => response.GuildName;

    /// <summary>From 1 on there is somebody to thank.</summary>
    public int Priority => response.Priority;

    public ISolvaneObject Item { get; } = SolvaneObjectBase.Create(response.Reward);

    public long GuildId => response.GuildId;

    public CookingModel Model => model;

    public bool IsMyGuild => model.MyGuildId is > 0 and var own && GuildId == own;

    /// <summary>Closes the popup. The kitchen opens the union's talk.</summary>
    public static IObservable<Unit> Talk(CookingModel model)
    {
        model.OnOpenUnionTalk.OnNext(Unit.Default);
        return NavigationService.Current.NavigateBackAsync(true).ToUnit();
    }
}

public sealed class CookingShareListPresenter : RecycledRowListPresenter<CookingShareItem, CookingShareListItemPresenter>;

public sealed class CookingShareListItemPresenter : RecycledRowPresenter<CookingShareItem>
{
    private const int LongestName = 15;
    private const int LongestNameBesideButton = 8;

    [Stored]
    public TextElement GuildNameText { get; set; } = null!;

    [Stored]
    public TextElement ItemNameText { get; set; } = null!;

    [Stored]
    public TextElement ItemNumText { get; set; } = null!;

    [Stored]
    public Button TalkButton { get; set; } = null!;

    [Stored]
    public ImageElement FromTagImage { get; set; } = null!;

    public override void ReplaceModel(CookingShareItem model)
    {
        base.ReplaceModel(model);
        var isThanked = model.Priority >= 1;
        (GuildNameText.Text, ItemNumText.Text) = (model.GuildName, $"{model.Item.Num}");
        ItemNameText.Text = Cut(model.Item.Name, isThanked ? LongestNameBesideButton : LongestName);
        FromTagImage.ShowInPlace(!model.IsMyGuild);
        TalkButton.ShowInPlace(isThanked);
        Bind(TalkButton, () => CookingShareItem.Talk(model.Model));
    }

    internal static string Cut(string name, int longest) => name.Length > longest ? $"{name[..(longest - 1)]}..." : name;
}
