using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Data.Accessory;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Features.SolvaneObject;

public class AccessoryObject : SolvaneObjectBase
{
    public AccessoryObject(SolvaneObjectResponse entry)
        : this(entry, AccessoryMasterCache.ByAccessoryId[entry.ObjectId])
    {
    }

    private AccessoryObject(SolvaneObjectResponse entry, AccessoryMaster master)
        : base(entry, master.Icon) => (Master, Name, Description, IconNumVisibility) = (master, master.Name, master.Desc, Visibility.Collapsed);

    public AccessoryMaster Master { get; }

    public int RecipeId => Master.RecipeId;

    public AccessoryRank Rank => Master.Rank;

    public AccessoryCategory Category => Master.AccessoryCategory;

    public AccessoryQuality Quality => Master.Quality;

    public override int GetUserHasNum() => ApplicationContext.Current.User.AccessoryList.GetHasNumByAccessoryId(ObjectId);

    public override IObservable<Unit> NavigateToPopupInfo(bool isImproperMoreNavigate) =>
        Ask(new AccessoryCommonInfoPopupSceneArgs(RecipeId, AccessoryCommonInfoViewType.TypeA, accessoryId: ObjectId));

    public override long? GetAddLimitNum()
    {
        var user = ApplicationContext.Current.User;
        return Math.Max(user.UserInfo.AccessoryMaxHasNum.Value - user.AccessoryList.All.Count, 0);
    }
}
