/*
 * Holds either a number or an engine object under a name; the constructor fixes which, and reading
 * it as the other kind logs an error instead of throwing.
 */
namespace Velmora.Battle;

/// <summary>A named value on a unit. Passives set it; skills read it through links and conditions.</summary>
public sealed class EntityParameterData
{
    public enum ParameterType { Number, ObjectRef }

    public readonly string prameterName;
    public readonly ParameterType type;
    readonly EngineObject? objectRef;
    float number;

    /// <summary>
    /// Leaves type at its default, Number, because that is the enum's first member.
    /// </summary>
    public EntityParameterData(string name, float value) => (prameterName, number) = (name, value);

    public EntityParameterData(string name, EngineObject value) =>
        (prameterName, type, objectRef) = (name, ParameterType.ObjectRef, value);

    public void SetNumber(float value) => number = value;

    public float GetNumber()
    {
        if (type == ParameterType.Number) return number;
        Debug.LogError(prameterName + " 파라메터는 숫자가 아닙니다.");
        return 0;
    }

    public EngineObject? GetObject()
    {
        if (type != ParameterType.ObjectRef) Debug.LogError(prameterName + " 파라메터는 오브젝트가 아닙니다.");
        // Still null after the error above, since the number constructor never sets this field.
        return objectRef;
    }
}
