/*
 * Joins an accessory card with a pager. ShowAccessory sets Model and the pager's place; each step
 * then replaces Model with the neighbour's info, and the subscription made in Initialize redraws
 * the card.
 */
using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>An accessory in full, from which the player can turn to the others of its list.</summary>
public sealed class AccessoryDetailInfoPresenter : SolvanePresenterBase<Unit>
{
    private AccessoryThumbnail[] thumbnails = [];

    [Stored]
    public AccessoryCard Card { get; set; } = null!;

    [Stored]
    public AccessoryPager Pager { get; set; } = null!;

    public ReactiveProperty<AccessoryDetailInfo?> Model { get; } = new();

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared)
    {
        Card.Initialize(Unit.Default, sceneShared);
        // OfType drops the null that Model holds before the first accessory is set.
        Model.OfType<AccessoryDetailInfo>().Subscribe(Card.ShowAccessory).AddTo(LifetimeDisposables);
        Pager.Steps.Select(MoveNext).Switch().Subscribe().AddTo(LifetimeDisposables);
    }

    public void ShowAccessory(AccessoryDetailInfo info, AccessoryThumbnail[]? siblings = null)
    {
        (thumbnails, Model.Value) = (siblings ?? [], info);
        Pager.SetPlace(Array.FindIndex(thumbnails, thum => thum.UserAccessoryId == info.UserAccessoryId), thumbnails.Length);
    }

    private IObservable<Unit> MoveNext(int step)
    {
        // The next index must be read before Turn, which moves the pager. The detail type carries
        // over to the neighbour, so a bazaar view stays one.
        Model.Value = new(thumbnails[Pager.IndexAfter(step)].Accessory.Value, Model.Value!.AccessoryDetailType);
        return Pager.Turn(step);
    }
}
