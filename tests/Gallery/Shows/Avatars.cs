/*
 * Stands avatars in a grid, dressed by Look and created by Add, to show their clothes, movements,
 * auras and emotions. Add makes sure that the game data is loaded and starts the figure's setup,
 * then returns it at once, so that a show can turn, scale or animate it. Looks are worked out from
 * a number between 0 and 7, which makes the same figures come back in each show.
 */
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Avatar;
using static Gallery.Stage;
using Layer = Solvane.Quorin.Layer;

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
            // Jobs run from 1 to 4 and start again. The last avatar, i = 7, has job 4 and stands
            // at (1.2, -4.5).
            Add(Look(i), 1 + (i % 4), new((i % 2 * 2.5f) - 1.3f, 2.1f - (i / 2 * 2.2f)));
        }
    }

    [Show("Avatars/Fight", 0.2f, 0.8f, 1.05f, 1.2f, 1.8f, 3)]
    private static void Fight()
    {
        OpenWorld(4.6f);
        for (var i = 0; i < 8; i++)
        {
            var avatar = Add(Look(i), 1 + (i % 4), new((i % 2 * 2.5f) - 1.3f, 2.1f - (i / 2 * 2.2f)));
            avatar.SetFlip(true);
            // Each change falls between two pictures: the wait is seen at 0.8 s, the attack at
            // 1.05 and 1.2 s, the damage at 1.8 s and the win at 3 s. The variable belongs to one
            // pass of the loop, so each callback keeps its own avatar.
            After(0.4f, () => avatar.AvatarAction.IsWaitingSkill = true);
            After(0.9f, () => avatar.AvatarAction.PlayAction(AvatarActionState.Attack, true));
            After(1.7f, () => avatar.AvatarAction.Damage());
            After(2.2f, () => avatar.AvatarAction.PlayAction(AvatarActionState.Win, true));
        }
    }

    [Show("Avatars/Auras", 0.4f, 1.5f)]
    private static void Auras()
    {
        // The stage's camera is handed over as the field camera before any avatar is moved to the
        // field layer.
        CommonCamera.Instance.SetFieldCamera(OpenWorld(3));
        SpineFigureOverlayEffectType[] effects =
            [SpineFigureOverlayEffectType.InMode, SpineFigureOverlayEffectType.InMode, SpineFigureOverlayEffectType.ResurrectionBuff, SpineFigureOverlayEffectType.OtherSelf];
        for (var i = 0; i < effects.Length; i++)
        {
            var avatar = Add(Look(i), 1 + i, new((i % 2 * 1.7f) - 0.9f, 0.3f - (i / 2 * 2.8f)));
            avatar.SetScale(0.6f);
            avatar.SetLayer(Layer.Field);
            // The first two have the same effect, so it is seen on a flipped and an unflipped
            // avatar.
            avatar.SetFlip(i == 0);
            avatar.SetOverlayEffect(effects[i]);
        }
    }

    [Show("Avatars/Emotions", 0.3f, 0.6f, 1.1f)]
    private static void Emotions()
    {
        OpenWorld(4.6f);
        int[] emotions = [4, 7, 8, 9, 11, 12, 15, 17];
        for (var i = 0; i < emotions.Length; i++)
        {
            var avatar = Add(Look(i), 1 + (i % 4), new((i % 2 * 2.5f) - 1.3f, 2.1f - (i / 2 * 2.2f)));
            // Turns the third and fourth of every four, which is every second row.
            avatar.SetFlip(i % 4 > 1);
            avatar.AvatarAction.PlayEmotion(emotions[i]);
        }
    }

    /// <summary>What the advanced jobs wear and carry.</summary>
    [Show("Avatars/Jobs")]
    private static void Jobs()
    {
        OpenWorld(5.68f);
        for (var i = 0; i < 24; i++)
        {
            // The job's tens come from i / 6 and its units from i % 6, both counted from 1: i = 0
            // gives 11, i = 6 gives 21 and i = 23 gives 46. The eight looks repeat, and the
            // smaller scale replaces the one from Add.
            Add(Look(i % 8), (((i / 6) + 1) * 10) + (i % 6) + 1, new((i % 4 * 1.6f) - 2.3f, 3.85f - (i / 4 * 1.85f))).SetScale(0.31f);
        }
    }

    /// <summary>
    /// Numbers 0 to 3 are female with hair and faces 1 and 2, 4 to 7 male with 11 and 12; the two
    /// lowest bits give each sex all four pairs. Number 5, for example, gets hair 12, face 11, hair
    /// colour 3, eye colour 1 and accessory 12.
    /// </summary>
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
            AvatarHeaddressId = number switch { 2 or 7 => 1, 4 => 2, _ => 0 },
            AvatarFaceAccessoryId = number is 3 or 5 ? 11 + (number % 2) : 0,
        };
    }

    private static AvatarFigure Add(AvatarInfoResponse look, int job, Vector2 place)
    {
        // Returns at once after the first call, so each avatar can ask for it.
        GameData.Load();
        var figure = new SceneObject("avatar").AddComponent<AvatarFigure>();
        figure.Transform.Position = new(place, 0);
        figure.SetScale(0.42f);
        // Setup may still be going on when the figure is returned; the program waits for loads in
        // flight before it takes a picture.
        figure.Initialize(look, job, false, true).Subscribe();
        return figure;
    }
}
