using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class AccessoryRemakeListSceneArgs() : SolvaneSceneArgsBase(SceneNames.AccessoryRemakeList);

/// <summary>The player's accessories whose extra skills can be rolled anew.</summary>
public sealed class AccessoryRemakeListScene : AccessoryListSceneBase
{
    private const int HelpArticleId = 810080;

    private readonly AccessoryRemake model = new();

    [Stored]
    public HelpPromptButtonPresenter HelpButton { get; set; } = null!;

    protected override SceneArgsBase WayOut => new CrafterTopSceneArgs();

    protected override void InitializeCore()
    {
        base.InitializeCore();
        HelpButton.Initialize(HelpArticleId, SceneShared);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => model.GetTargetResponse();

    protected override AccessoryThumbnail[] GetSelectListArg(AccessoryThumbnail[] kept, AccessorySortSettingResult setting)
    {
        foreach (var thum in kept)
        {
            thum.OnClickEvent = thum.LongTapEvent = tapped => NavigationService.Current.NavigateAsync(new AccessoryRemakeConfirmSceneArgs(model, tapped.Accessory.Value));
        }

        return AccessoryThumbnail.GetSortedWithFashionable(Array.FindAll(kept, thum => model.Target.ContainsKey(thum.UserAccessoryId)), setting.AccessorySortType);
    }
}
