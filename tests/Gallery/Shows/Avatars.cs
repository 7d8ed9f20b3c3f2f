using Solvane.Quorin.Features.SpineFigure;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Avatar;
using static Gallery.Stage;

namespace Gallery.Shows;

/// <summary>Players' avatars, dressed by the game's own tables.</summary>
internal static class Avatars
{
    [Show("Avatars/Dressed")]
    private static void Dressed()
    {
        OpenWorld(4.6f);
        for (var i = 0; i < 8; i++)
        {
            Add(Look(i), 1 + (i % 4), new((i % 2 * 2.5f) - 1.3f, 2.1f - (i / 2 * 2.2f)));
        }
    }

    private static AvatarInfoResponse Look(int number)
    {
        var isMale = number >= 4;
        var first = isMale ? 11 : 1;
        return new()
        {
            AvatarSex = isMale ? CharacterSex.Male : CharacterSex.Female,
            AvatarHairId = first + (number % 2),
            AvatarFaceId = first + (number / 2 % 2),
            AvatarHairColorId = 1 + (number % 3),
            AvatarEyeColorId = 1 + ((number + 1) % 3),
            AvatarHeaddressId = number is 2 or 7 ? 1 : 0,
            AvatarFaceAccessoryId = number is 3 or 5 ? 1 + (number % 2) : 0,
        };
    }

    private static AvatarFigure Add(AvatarInfoResponse look, int job, Vector2 place)
    {
        GameData.Load();
        var figure = new SceneObject("avatar").AddComponent<AvatarFigure>();
        figure.Transform.Position = new(place, 0);
        figure.SetScale(0.42f);
        figure.Initialize(look, job, false, true).Subscribe();
        return figure;
    }
}
