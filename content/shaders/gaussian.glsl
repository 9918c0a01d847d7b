// A soft, wide blur: what is near weighs more than what is far.

vec4 shade()
{
    return blurred(4, 160.0, 1.0);
}
