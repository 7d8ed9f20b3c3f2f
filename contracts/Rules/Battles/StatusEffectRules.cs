using Solvane.Share.Responses.Skill;

namespace Solvane.Share.Logics.Battle;

/// <summary>How status effects meet each other and change damage.</summary>
public static class StatusEffectRules
{
    public const int StunCategoryId = 50010;

    /// <summary>Comes with every stun, and keeps the next one off until its holder has acted.</summary>
    public const int StunGuardId = 5001110;

    /// <summary>An icon flashes when this much time is left.</summary>
    public const int FlashMilliseconds = 5000;

    public static bool Has(this StatusEffectMasterParameterResponse effect, StatusEffectFeatureType type) => effect.Find(type) is not null;

    public static StatusEffectFeatureMasterResponse? Find(this StatusEffectMasterParameterResponse effect, StatusEffectFeatureType type)
    {
        foreach (var feature in effect.Features)
        {
            if (feature.FeatureType == (int)type)
            {
                return feature;
            }
        }

        return null;
    }

    public static bool DisablesAction(this StatusEffectMasterParameterResponse effect) =>
        effect.Has(StatusEffectFeatureType.Sleep)
        || effect.Has(StatusEffectFeatureType.DanceTarget)
        || effect.Has(StatusEffectFeatureType.DanceExecutor)
        || effect.Has(StatusEffectFeatureType.Stunned);

    /// <summary>Whether a stun guard or barrier keeps a newcomer off.</summary>
    public static bool Blocks(this StatusEffectMasterParameterResponse held, StatusEffectMasterParameterResponse coming) =>
        coming.StatusEffectCategoryId == StunCategoryId && (held.Has(StatusEffectFeatureType.NonStun) || held.Has(StatusEffectFeatureType.StunBarrier));

    /// <summary>A member carries one effect of a category. The held one stays only against a lower level.</summary>
    public static bool Outranks(this StatusEffectMasterParameterResponse held, StatusEffectMasterParameterResponse coming) =>
        held.StatusEffectCategoryId == coming.StatusEffectCategoryId && held.Level > coming.Level;

    /// <summary>The damage that the effect's holder deals, and how many of the effect's counts that takes.</summary>
    public static (int Damage, int Uses) OnDealing(this StatusEffectMasterParameterResponse effect, int damage, Elements element)
    {
        var uses = 0;
        foreach (var feature in effect.Features.Where(static feature => feature.FeatureType == (int)StatusEffectFeatureType.DamageUpRate))
        {
            damage += RateUtil.Multiplication(damage, RateFor(feature, element));
            uses++;
        }

        return (damage, uses);
    }

    /// <summary>The damage that the effect's holder takes, and how many of the effect's counts that takes.</summary>
    public static (int Damage, int Uses) OnTaking(this StatusEffectMasterParameterResponse effect, int damage, Elements element)
    {
        var uses = 0;
        foreach (var feature in effect.Features)
        {
            switch ((StatusEffectFeatureType)feature.FeatureType)
            {
                case StatusEffectFeatureType.ResistDamage:
                    damage = RateUtil.Multiplication(damage, 10000 - RateFor(feature, element));
                    uses++;
                    break;
                case StatusEffectFeatureType.StunBarrier:
                    uses++;
                    break;
            }
        }

        return (damage, uses);
    }

    private static int RateFor(StatusEffectFeatureMasterResponse feature, Elements element) => feature.Rate1 == (int)element ? feature.Rate2 : feature.Rate3;
}
