using System.Diagnostics.CodeAnalysis;

namespace Velmora.Data;

/// <summary>
/// A weighted random choice, on the thread's current stream. Each draw takes exactly one random number.
/// </summary>
public sealed class Lottery<T>
{
    [Flags]
    public enum Option
    {
        eNone = 0,

        /// <summary>
        /// Weights are relative to each other. Without this they are chances, and what they lack to 1 draws nothing.
        /// </summary>
        eSumTotalProb = 1,

        /// <summary>What was drawn can't be drawn again until <see cref="ClearFlag"/>.</summary>
        eRemoveSelected = 2,

        eTemplateMode = eSumTotalProb | eRemoveSelected,
    }

    public sealed class Element(T value, double dProb)
    {
        public readonly T value = value;
        public double dProb = dProb;

        /// <summary>The case has been drawn and can't be drawn again.</summary>
        public bool bRemoved;

        public Element Clone() => new(value, dProb);
    }

    readonly Option m_eOption;
    List<Element> m_lstCases = [];
    double m_dTotalProb;

    public Lottery(params Option[] eaOption_) => m_eOption = eaOption_.Aggregate(Option.eNone, (all, one) => all | one);
    public Lottery(bool templateMode) : this(templateMode ? Option.eTemplateMode : Option.eNone) { }

    public bool IsActive(Option eOption_) => (m_eOption & eOption_) == eOption_;

    /// <summary>Adds something to draw. Weights of equal values are added up.</summary>
    /// <returns>False when the weight is not positive, or the probabilities would exceed 1.</returns>
    public bool AddCase(T value_, double dProb_)
    {
        if (dProb_ <= 0 || (!IsActive(Option.eSumTotalProb) && m_dTotalProb + dProb_ > 1)) return false;
        if (m_lstCases.Find(c => EqualityComparer<T>.Default.Equals(c.value, value_)) is { } same) same.dProb += dProb_;
        else m_lstCases.Add(new(value_, dProb_));
        m_dTotalProb += dProb_;
        return true;
    }

    /// <returns>False when nothing is drawn. An empty lottery takes no random number.</returns>
    public bool Decision([MaybeNullWhen(false)] out T result_)
    {
        result_ = default;
        if (m_lstCases.Count == 0 || m_dTotalProb <= 0) return false;
        double left = ZManagedRandom.currentRandom.Range(0f, 1f);
        if (IsActive(Option.eSumTotalProb)) left *= m_dTotalProb;
        foreach (var one in m_lstCases)
        {
            if (one.bRemoved) continue;
            left -= one.dProb;
            if (left > 0) continue;
            if (IsActive(Option.eRemoveSelected))
            {
                one.bRemoved = true;
                m_dTotalProb -= one.dProb;
            }
            result_ = one.value;
            return true;
        }
        return false;
    }

    /// <summary>Allows everything to be drawn again.</summary>
    public void ClearFlag()
    {
        if (!IsActive(Option.eRemoveSelected)) return;
        foreach (var one in m_lstCases) one.bRemoved = false;
        m_dTotalProb = m_lstCases.Sum(one => one.dProb);
    }

    public void Reset()
    {
        m_lstCases = [];
        m_dTotalProb = 0;
    }

    public int Count() => m_lstCases.Count;
    public List<Element> GetList() => m_lstCases;
    public double GetTotalProb() => m_dTotalProb;

    public Lottery<T> Clone() =>
        new(m_eOption) { m_lstCases = m_lstCases.ConvertAll(one => one.Clone()), m_dTotalProb = m_dTotalProb };
}
