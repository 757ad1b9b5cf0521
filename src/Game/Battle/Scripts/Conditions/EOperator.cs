namespace Velmora.Battle;

public enum EOperator { Equal, NotEqual, Greater, GreaterEqual, Lower, LowerEqual, IsOdd, IsEven }

public static class EOperatorExt
{
    /// <summary>Compares two numbers. Odd and even look at the left one only.</summary>
    public static bool CompareValue(this EOperator eOperator, int left, int right) => eOperator switch
    {
        EOperator.IsOdd => int.IsOddInteger(left),
        EOperator.IsEven => int.IsEvenInteger(left),
        _ => eOperator.CompareValue((float)left, right),
    };

    /// <summary>Compares two numbers. A fraction is neither odd nor even.</summary>
    public static bool CompareValue(this EOperator eOperator, float left, float right) => eOperator switch
    {
        EOperator.Equal => left == right,
        EOperator.NotEqual => left != right,
        EOperator.Greater => left > right,
        EOperator.GreaterEqual => left >= right,
        EOperator.Lower => left < right,
        EOperator.LowerEqual => left <= right,
        _ => false,
    };
}
