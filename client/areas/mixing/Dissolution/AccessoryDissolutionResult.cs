using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>What some accessories have given when they were taken apart.</summary>
public sealed class AccessoryDissolutionResult(AccessoryDissolutionResultResponse response) : DisposableLogicBase
{
    public ISolvaneObject[] DissolutionFixObjects { get; } = Array.ConvertAll(response.DissolutionFixObjectResponses, SolvaneObjectBase.Create);

    public ISolvaneObject[] DissolutionRandomObjects { get; } = Array.ConvertAll(response.DissolutionRandomObjectResponses, SolvaneObjectBase.Create);

    public int[] ReleasedRecipeIds => response.ReleasedRecipeIds;

    /// <summary>Takes them apart, brings the player's things up to date and shows what they gave.</summary>
    public static IObservable<Unit> DissolveAsync(Accessory[] accessories)
    {
        var ids = Array.ConvertAll(accessories, static piece => piece.Key);
        return Accessory.Dissolution(ids).SelectMany(reply =>
        {
            ApplicationContext.Current.User.AccessoryList.Remove(ids);
            AddToContext(reply);
            return NavigationService.Current.NavigateAsync(new AccessoryDissolutionResultSceneArgs(new(reply)), SceneStackOperation.Clear);
        }).WithHubClosed();
    }

    public static void AddToContext(AccessoryDissolutionResultResponse response)
    {
        var user = ApplicationContext.Current.User;
        var given = response.DissolutionFixObjectResponses.Concat(response.DissolutionRandomObjectResponses).ToLookup(static item => item.ObjectCategory);
        if (given.Contains(ObjectCategory.AccessoryMaterial))
        {
            user.AccessoryMaterialList.ReplaceAllByResponse(response.AfterMaterialResponses);
        }

        user.UserStatusInfo.Gil.Value = Math.Min(user.UserStatusInfo.Gil.Value + given[ObjectCategory.Gil].Sum(static gil => (long)gil.Num), Purse.MostGil);
        user.AccessoryRecipeList.UpdateAvailableByReleaseKey(response.ReleasedRecipeIds);
    }

    /// <summary>What is precious among those that the player is about to take apart.</summary>
    public static string GetWarningText(Accessory[] accessories) => string.Concat(
        accessories.Any(static piece => piece.Rank >= AccessoryRank.SSR) ? Term.Accessory.DissolutionWarningRank.GetTerm() : "",
        accessories.Any(static piece => piece.Quality >= AccessoryQuality.HQ) ? Term.Accessory.DissolutionWarningQuality.GetTerm() : "",
        accessories.Any(static piece => piece.Luck > 0) ? Term.Accessory.DissolutionWarningLuck.GetTerm() : "").TrimStart();
}

/// <summary>One kind of thing that accessories give, and how many of it.</summary>
public sealed record AccessoryDissolutionObjectElement(ISolvaneObject SolvaneObject, int Num, bool HideNum)
{
    public string Text => HideNum ? SolvaneObject.Name : SolvaneObject.ObjectCategory.NameWithNum(SolvaneObject.Name, Num);

    /// <summary>Sums up by kind: materials before gil, the rarest first.</summary>
    public static IEnumerable<AccessoryDissolutionObjectElement> GetUnitedAndOrdered(IEnumerable<ISolvaneObject> solvaneObjects, bool hideNum) => solvaneObjects
        .OrderByDescending(static item => (item.ObjectCategory, AccessoryItemPicture.GetRank(item)))
        .GroupBy(static item => (item.ObjectCategory, item.ObjectId))
        .Select(kind => new AccessoryDissolutionObjectElement(kind.First(), kind.Sum(static item => item.Num), hideNum));
}
