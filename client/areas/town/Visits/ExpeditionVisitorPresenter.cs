/*
 * Shows the expeditions that the gather model has received as avatars in the street, and leads a
 * touched visitor to work. The base class gets the responses and their users from here, and calls
 * the hooks that add or remove the mark and that answer a touch. A touch shuts user input and runs
 * Welcome: greeting, choice of a place, request, result, and at last a refresh of the model.
 */
using Solvane.Quorin.Areas.Gather.Scripts;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Share.Responses.Gather;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.MyTown.Presenters;

/// <summary>Visitors stroll in the town's street, each below a mark, until they are given work.</summary>
public sealed class ExpeditionVisitorPresenter : AvatarLobbyPresenterBase<GatherPresenter, ExpeditionStatusResponse>
{
    /// <summary>
    /// Names the child object when it is made and finds it again when it is removed, so both places
    /// must use this same constant.
    /// </summary>
    private const string Mark = "exlamation";
    private const float MarkScale = 1.1f;

    /// <summary>From the feet, as a part of the height at which the full-size figure has its face.</summary>
    private const float MarkHeight = 0.82f;

    /// <summary>A finger beside the small figure, or on its mark, means the visitor and not the house behind.</summary>
    private static readonly Vector2 TouchRoom = new(1.9f, 1.4f);

    [Stored]
    private Sprite exlamation = null!;

    protected override string AvatarKey => "Solvane.Quorin.Components.Presenters.MyTown.ExpeditionVisitorPresenter";

    private static INavigationService Navigation => NavigationService.Current;

    protected override IObservable<ExpeditionStatusResponse[]> ToResponse() => Model.Follow(static model => model.ReceiveExpeditions);

    protected override UserResponse ToUserResponse(ExpeditionStatusResponse response) => response.VisitorUser;

    protected override void AddAvatarProcess(AvatarFigure avatar)
    {
        // Widens the collider by factors, so a size of 1 by 2 becomes 1.9 by 2.8.
        // CorrectAvatarProcess divides by the same factors.
        avatar.Collider!.Size *= TouchRoom;
        var mark = new SceneObject(Mark);
        mark.Transform.SetParent(avatar.Transform, keepWorldPlace: false);
        // With a face offset of 2 the mark sits 1.64 above the avatar's origin.
        mark.Transform.LocalPosition = new(0, avatar.Positions.InitialFaceBoneOffset.Y * MarkHeight, 0);
        mark.Transform.LocalScale = new(MarkScale, MarkScale, 1);
        // Same layer as the figure and one order higher, so that the mark is drawn in front of it.
        var picture = mark.AddComponent<SpriteRenderer>();
        (picture.Sprite, picture.SortingOrder, picture.SortingLayerId) = (exlamation, avatar.SortingOrder + 1, avatar.SortingLayerID);
    }

    protected override void CorrectAvatarProcess(AvatarFigure avatar)
    {
        // The mark is also the sign that the collider was widened, so both are undone together,
        // and a figure without a mark keeps its size. Without the division, a figure marked a
        // second time would have 3.61 times its width.
        if (avatar.Transform.Find(Mark) is { } mark)
        {
            avatar.Collider!.Size /= TouchRoom;
            Destroy(mark.SceneObject);
        }
    }

    protected override void AvatarTouchAction(AvatarFigure instance, int index)
    {
        var model = Model.Model.Value;
        // An index beyond the list gives null, and the touch then does nothing.
        if (SceneShared.CanUserInput.Value && model.ReceiveExpeditions.Value.ElementAtOrDefault(index) is { } visit)
        {
            // Shut before the welcome starts, so that a second touch cannot begin another one;
            // Ensure opens it again.
            SceneShared.CanUserInput.Value = false;
            Welcome(visit, model).Ensure(() => SceneShared.CanUserInput.Value = true).Subscribe().AddTo(LifetimeDisposables);
        }
    }

    /// <summary>
    /// A refused greeting, or a null in place of a place, ends the chain before the request, and
    /// the visit stays as it was. The reply must hold at least one result, since the first is the
    /// one shown. Take goes over the results as soon as the reply is there, ahead of the popups,
    /// and the recipes it returns are announced after the result.
    /// </summary>
    private static IObservable<Unit> Welcome(ExpeditionStatusResponse visit, GatherModel model) => Navigation
        .PopupAsync<bool>(new FoundVisitorPopupSceneArgs(visit))
        .Where(static isWelcome => isWelcome)
        .SelectMany(_ => Navigation.PopupAsync<GatherId?>(new SelectVisitorHelpGatherPlaceSceneArgs(model, visit)))
        .Where(static place => place is not null)
        .SelectMany(place => new SolvaneClient().Gather.SelectHelpGatherPlaceAsync(visit.Id, place!.Value)
            .Select(static reply => (Result: reply.Results[0], Recipes: GatherModel.Take(reply.Results)))
            .EvenIfLeft())
        .SelectMany(found => ShowHelpResult(visit, found.Result, found.Recipes))
        .SelectMany(_ => model.Refresh(withGetRewards: false));

    private static IObservable<Unit> ShowHelpResult(ExpeditionStatusResponse visit, GatherResultResponse result, int[] recipes) => Navigation
        .ShowPopupAsync(new ExpeditionHelpResultSceneArgs(visit, result))
        .SelectMany(_ => GatherModel.Announce(recipes, hasWait: true));
}
