using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Server;
using Talmet.Extensions;

namespace Walkthrough;

/// <summary>Steps that the journeys through the workshop share.</summary>
internal abstract class WorkshopJourneys : Journeys
{
    protected const int HatRecipe = 102;
    protected const int PlainHat = 2021;
    protected const int BestHat = 2023;

    protected static Reward Material(int id, int count) => new(ObjectCategory.AccessoryMaterial, id, count);

    protected static Reward Piece(int id, int count = 1) => new(ObjectCategory.Accessory, id, count);

    protected static AccessoryThumbnailPresenter[] Tiles(Func<AccessoryThumbnail, bool> test) => [.. All<AccessoryThumbnailPresenter>().Where(tile => test(tile.Model))];

    protected static AccessoryRecipeElementPresenter Row(int recipeId) => All<AccessoryRecipeElementPresenter>().First(row => row.Model.AccessoryRecipe.RecipeId == recipeId);

    /// <summary>Changes the player on the server, and starts the game anew so that it knows.</summary>
    protected void Arrange(Action<Solvane.Server.Player> change, params Reward[] gifts)
    {
        OnServer(player =>
        {
            Server.Get<Possessions>().Give(player, gifts);
            change(player);
        });
        Restart();
        ComeHome();
    }

    protected void Give(params Reward[] gifts) => Arrange(static _ => { }, gifts);

    protected void EnterWorkshop()
    {
        Open(new CrafterTopSceneArgs());
        See("CrafterTop");
    }

    /// <summary>Taps a button whose call the server refuses, and comes back to the scene.</summary>
    protected static void TapInVain(string button, string call, string scene)
    {
        Refuse(call, () => Tap(button));
        Reach(scene);
    }

    /// <summary>Skips the reels and waits for the buttons, past any announcement of recipes.</summary>
    protected void SitThroughShow(string scene, string button)
    {
        Until(() => Offers("skip"));
        Tap("skip");
        Until(() => Offers(button) || Shows("學會新的配方"));
        if (Shows("學會新的配方"))
        {
            See("AccessoryRecipeReleasePopup");
            Tap("ok");
        }

        Until(() => Offers(button));
        See(scene);
    }

    protected void AssertStockIsTheServers()
    {
        var server = Await(new SolvaneClient().General.GetInitialUserDataAsync());
        Assert.Equal(
            server.AccessoryListResponse.AccessoryResponses.Select(static piece => (piece.UserAccessoryId, piece.Luck, piece.IsUsed, string.Join(',', piece.ExtraSkills.Select(static skill => skill.Number)))).Order(),
            User.AccessoryList.All.Select(static piece => (piece.Key, piece.Luck, piece.IsUsed, string.Join(',', piece.ExtraSkills.Select(static skill => skill.Number)))).Order());
        int[] items = [10000, 10001];
        var held = OnServer(player => (
            Gil: Server.Get<Possessions>().Count(player, ObjectCategory.Gil, 0),
            Materials: Server.Get<StackRecords>().AccessoryMaterials(player),
            Items: items.Select(id => (int)Server.Get<Possessions>().Count(player, ObjectCategory.ConsumableItem, id)).ToArray()));
        Assert.Equal(held.Gil, User.UserStatusInfo.Gil.Value);
        Assert.Equal(held.Items, items.Select(User.UserItems.GetHasNum));
        Assert.Equal(
            held.Materials.Where(static material => material.Num > 0).Select(static material => (material.AccessoryMaterialId, material.Num)).Order(),
            User.AccessoryMaterialList.All.Where(static material => material.Num > 0).Select(static material => (material.Key, material.Num)).Order());
    }
}
