/*
 * Turns a single tab into the bit set form by a plain cast, so FriendTab stays 16 and None becomes
 * an empty set.
 */
namespace Solvane.Share.Enums;

public static class GachaPlaceExtentions
{
    public static GachaPlaces ToGachaPlaces(this GachaPlace place) => (GachaPlaces)place;
}
