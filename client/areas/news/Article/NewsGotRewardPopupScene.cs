using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.News.Scenes;

/// <summary>Shows what the player got for reading a news.</summary>
public sealed class NewsGotRewardPopupScene : ArgumentPopupSceneBase<NewsGotRewardPopupSceneArgs>
{
    private readonly ReactiveProperty<ISolvaneObject?> reward = new();

    [Stored]
    public SolvaneObjectIconPresenter ObjectIcon { get; set; } = null!;

    [Stored]
    public TextElement ObjectText { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    protected override void InitializeCore()
    {
        ObjectIcon.IsShowNum = false;
        ObjectIcon.Initialize(reward, SceneShared);
        RegisterAsDefaultCancelButton(Button, static () => NavigationService.Current.NavigateBackWithUnloadSelfAsync(Unit.Default));
    }

    protected override void Fill(NewsGotRewardPopupSceneArgs args)
    {
        var master = args.NewsRewardMasterResponse;
        reward.Value = SolvaneObjectBase.Create(new() { ObjectCategory = master.ObjectCategory, ObjectId = master.ObjectId, Num = master.Num });
        ObjectText.Text = reward.Value.Name + reward.Value.Num.AsCount();
    }
}
