namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <param name="selectedUserAccessoryIds">The choice so far. The popup writes the new one into it.</param>
public sealed class AccessoryRecipeMaterialSelectSceneArgs(Accessory[] targetAccessories, int requireNum, ReactiveProperty<long[]> selectedUserAccessoryIds)
    : PopupSceneArgsBase(SceneNames.AccessoryRecipeMaterialSelect)
{
    public Accessory[] TargetAccessories => targetAccessories;

    public int RequireNum => requireNum;

    public ReactiveProperty<long[]> SelectedUserAccessoryIds => selectedUserAccessoryIds;
}

/// <summary>Lets the player choose which copies of an accessory a craft uses up.</summary>
public sealed class AccessoryRecipeMaterialSelectScene : AccessoryPickPopupSceneBase<AccessoryRecipeMaterialSelectSceneArgs>
{
    protected override void Fill(AccessoryRecipeMaterialSelectSceneArgs args) =>
        Offer(args.TargetAccessories.OrderByDescending(static copy => copy.GetDateTime), args.SelectedUserAccessoryIds.Value, items => new(args.RequireNum, items));

    protected override IObservable<Unit> Pick(AccessoryThumbnail thum) => Selection.SelectOutsideDecks(thum);

    protected override void Hand(Accessory[] picked) => Args.SelectedUserAccessoryIds.Value = Array.ConvertAll(picked, static copy => copy.Key);
}
